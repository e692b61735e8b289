namespace Game.Match.Core;

/// <summary>A bullseye board of the drills. When it is hit it spins and shrinks away.</summary>
public sealed class DianasPrefab : Component
{
    public const string Firework = "CFX_Firework";
    const float HitSeconds = 0.5f;

    Particles? particles;

    protected override void Started() => particles = Object.FindOrNone(Firework)?.Get<Particles>();

    public void PlayAnimation()
    {
        Run(SpinAway());
        particles?.Play();
    }

    IEnumerator<Wait> SpinAway()
    {
        var (began, yaw) = (Clock.Real, float.RadiansToDegrees(MathF.Atan2(Object.Forward.X, Object.Forward.Z)));
        for (var t = 0f; t < 1; t = (Clock.Real - began) / HitSeconds)
        {
            Object.Scale *= 1 - t;
            Object.Rotation = Turn.Degrees(0, yaw + 360 * t, 0);
            yield return Wait.NextFrame;
        }
    }
}
