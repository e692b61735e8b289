namespace Game.App;

/// <summary>The first second of the game: a ball is curled from the centre spot into the game's name, where it is the O.</summary>
public sealed class SplashScreen : Component
{
    const float KickAtSeconds = 0.1f, FlightSeconds = 0.65f, RestSeconds = 0.45f;
    const float SpinDegrees = 540;
    /// <summary>The share of the flight after which the name begins to show.</summary>
    const float NameFrom = 0.55f;

    [Child("Container_Base/Ball")] readonly Picture ball = null!;
    [Child("Container_Base/Trail")] readonly Picture trail = null!;
    [Child("Container_Base/Name")] readonly Picture gameName = null!;
    [Child("Container_Base/Label_Tagline")] readonly Label tagline = null!;

    /// <summary>The animation has ended, and the name has stood long enough to be read.</summary>
    public bool IsOver { get; private set; }

    protected override void Enabled() => Run(Play());

    IEnumerator<Wait> Play()
    {
        // Counted in frames' time: the first frames of a program take long, and the kick must not be lost in them.
        for (var seconds = 0f; seconds < KickAtSeconds + FlightSeconds + RestSeconds; seconds += Clock.RealFrame)
        {
            Show(Math.Max(0, seconds - KickAtSeconds) / FlightSeconds);
            yield return Wait.NextFrame;
        }
        IsOver = true;
    }

    /// <param name="time">0 at the kick, 1 at the arrival, and on from there.</param>
    void Show(float time)
    {
        var way = SlowingDown(time);
        ball.LocalPosition = new(LogoArt.FlightAt(way), 0);
        ball.Scale = Vector3.One * LogoArt.BallSizeAt(way) / LogoArt.BallSizeAt(0);
        ball.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(SpinDegrees * (1 - way)));
        trail.Source = LogoArt.Trail(from: SlowingDown(time - NameFrom), to: way);
        gameName.Amount = SlowingDown((time - NameFrom) / (1 - NameFrom));
        tagline.Active = time >= 1;
    }

    static float SlowingDown(float part) => 1 - MathF.Pow(1 - Math.Clamp(part, 0, 1), 2);
}
