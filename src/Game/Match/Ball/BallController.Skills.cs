namespace Game.Match.Ball;

/// <summary>What the shooter's skills, from 0 to 1, do to a kick.</summary>
public sealed partial class BallController
{
    const float LeastEffectSkill = 0.8f, MostEffectSkill = 2.5f;

    /// <summary>Factor on the time of a shot's flight: a good shooter has a small one.</summary>
    public float SkillPower_SpeedScalar { get; set; } = 1;
    /// <summary>Factor on how far a swipe can bend the ball.</summary>
    public float SkillTechnique_EffectScalar { get; set; } = 1;

    void ApplySkills(AgentStats stats)
    {
        SkillPower_SpeedScalar = ApplyPlayerShootSkill(stats.Shoot);
        SkillTechnique_EffectScalar = ApplyPlayerEffectSkill(stats.Effect);
    }

    /// <summary>Factor on a flight's time for a shooting skill from 0 to 1.</summary>
    public float ApplyPlayerShootSkill(float shootPower) =>
        KMath.Remap(shootPower, 0, 1, Tuned.POWER_BALL_SPEED_MIN, Tuned.POWER_BALL_SPEED_MAX);

    /// <summary>Factor on the greatest bend for an effect skill from 0 to 1.</summary>
    public float ApplyPlayerEffectSkill(float effect) => KMath.Remap(effect, 0, 1, LeastEffectSkill, MostEffectSkill);

    /// <summary>Scatters a target around where it was aimed. The user's shots do not use it: they go where he swiped.</summary>
    public Vector3 ApplyPlayerPrecisionSkill(float precision, Vector3 pathStart, Vector3 pathEnd, SwipeMode swipeMode)
    {
        var distance = Math.Max(Vector3.Distance(pathStart, pathEnd), 20);
        var bySkill = KMath.Remap(precision, 0, 1, 0.75f, 0);
        var scatter = PointInBall();
        return swipeMode == SwipeMode.Shoot
            ? pathEnd + new Vector3(scatter.X, scatter.Y + scatter.Z, 0) * (bySkill + KMath.Remap(distance, 20, 40, 0, 0.5f))
            : pathEnd + new Vector3(scatter.X, 0, scatter.Y + scatter.Z) * (bySkill + KMath.Remap(distance, 20, 40, 0, 1));
    }

    static Vector3 PointInBall()
    {
        while (true)
        {
            var point = new Vector3(Dice.Between(-1, 1), Dice.Between(-1, 1), Dice.Between(-1, 1));
            if (point.LengthSquared() <= 1) return point;
        }
    }
}
