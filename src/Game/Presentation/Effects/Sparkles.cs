namespace Game.Presentation;

/// <summary>A burst of stars in the interface: its parts fly apart from its middle and fade, on real time.</summary>
public sealed class Sparkles : Component
{
    const float Seconds = 0.9f, SpinDegrees = 200;
    /// <summary>Every other star stays this much nearer, so that they form no ring.</summary>
    const float InnerShare = 0.62f;

    /// <summary>Units that they fly, across and up.</summary>
    public Vector2 Reach { get; set; } = new(480, 260);

    public void Play()
    {
        Object.Active = true;
        StopRoutines();
        Run(Burst([.. ((Widget)Object).Parts]));
    }

    IEnumerator<Wait> Burst(Widget[] stars)
    {
        for (var start = Clock.Real; Clock.Real - start < Seconds;)
        {
            for (var i = 0; i < stars.Length; i++) Fly(stars[i], Way(i, stars.Length), (Clock.Real - start) / Seconds);
            yield return Wait.NextFrame;
        }
        Object.Active = false;
    }

    /// <summary>A burst that is hidden half way must not be found hanging there later.</summary>
    protected override void Disabled()
    {
        foreach (var star in ((Widget)Object).Parts) star.Alpha = 0;
    }

    Vector2 Way(int star, int stars)
    {
        var (up, across) = MathF.SinCos(MathF.Tau * (star + 0.5f) / stars);
        return new Vector2(across, up) * Reach * (star % 2 == 0 ? 1 : InnerShare);
    }

    static void Fly(Widget star, Vector2 way, float age)
    {
        star.LocalPosition = new(way * (1 - MathF.Pow(1 - age, 3)), 0);
        star.LocalRotation = Turn.Degrees(0, 0, MathF.CopySign(SpinDegrees * age, way.X));
        star.Alpha = 1 - age * age * age;
    }
}
