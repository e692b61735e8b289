namespace Game.Match.Ball;

/// <summary>What the shooter's skills, each from 0 to 1, do to a kick.</summary>
public sealed class KickSkills
{
    const float LeastEffectSkill = 0.8f, MostEffectSkill = 2.5f;

    /// <summary>Factor on the time of a shot's flight: a good shooter has a small one.</summary>
    public float SpeedScalar { get; set; } = 1;
    /// <summary>Factor on how far a swipe can bend the ball.</summary>
    public float EffectScalar { get; private set; } = 1;

    public void Apply(AgentStats stats)
    {
        SpeedScalar = ApplyPlayerShootSkill(stats.Shoot);
        EffectScalar = ApplyPlayerEffectSkill(stats.Effect);
    }

    public static float ApplyPlayerShootSkill(float shootPower) =>
        KMath.Remap(shootPower, 0, 1, SCPublicParams.Instance.POWER_BALL_SPEED_MIN, SCPublicParams.Instance.POWER_BALL_SPEED_MAX);

    public static float ApplyPlayerEffectSkill(float effect) => KMath.Remap(effect, 0, 1, LeastEffectSkill, MostEffectSkill);

    /// <summary>Scatters a target around where it was aimed. The user's shots do not use it: they go where he swiped.</summary>
    public static Vector3 ApplyPlayerPrecisionSkill(float precision, Vector3 pathStart, Vector3 pathEnd, SwipeMode swipeMode)
    {
        var distance = Math.Max(Vector3.Distance(pathStart, pathEnd), 20);
        var bySkill = KMath.Remap(precision, 0, 1, 0.75f, 0);
        var scatter = RandomPointInUnitSphere();
        return swipeMode == SwipeMode.Shoot
            ? pathEnd + new Vector3(scatter.X, scatter.Y + scatter.Z, 0) * (bySkill + KMath.Remap(distance, 20, 40, 0, 0.5f))
            : pathEnd + new Vector3(scatter.X, 0, scatter.Y + scatter.Z) * (bySkill + KMath.Remap(distance, 20, 40, 0, 1));
    }

    static Vector3 RandomPointInUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(Dice.Between(-1, 1), Dice.Between(-1, 1), Dice.Between(-1, 1));
            if (point.LengthSquared() <= 1) return point;
        }
    }
}
