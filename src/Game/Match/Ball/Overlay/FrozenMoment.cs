namespace Game.Match.Ball;

/// <summary>Shows that the play waits for a swipe: the picture's ends darken, and rings leave the ball until a finger is on it.</summary>
public sealed class FrozenMoment : Component
{
    const float FrostSeconds = 0.25f, RingSeconds = 1.25f;
    /// <summary>How large a ring begins, as a share of its full size.</summary>
    const float SmallestRing = 0.35f;
    /// <summary>Metres. The waiting ball is drawn over whatever stands this near before it, which is the kicker.</summary>
    const float SeenThrough = 2;
    /// <summary>Metres. A higher ball is seen anyway, and would cover the head that meets it.</summary>
    const float HighestHidden = 1.2f;

    [Child("Frost")] readonly Widget frost = null!;
    [Child("Hint")] readonly Widget hint = null!;
    [Child("Fingertip")] readonly Widget fingertip = null!;

    Widget[] rings = [];
    bool wasAwaited;

    protected override void Created() => rings = [.. hint.Parts];

    protected override void LateFrame()
    {
        var ball = BallController.Instance;
        if (ball.IsAwaitingSwipe != wasAwaited) ShowThroughKicker(wasAwaited = ball.IsAwaitingSwipe);
        var change = Clock.RealFrame / FrostSeconds;
        frost.Alpha = Math.Clamp(frost.Alpha + (ball.IsAwaitingSwipe ? change : -change), 0, 1);
        frost.Active = frost.Alpha > 0;
        hint.Active = ball.IsAwaitingSwipe && !ball.BallSwipe.ShootEnabled;
        if (hint.Active) SpreadRings(ball.Ball.Object.DrawnPlace.Translation);
        fingertip.Active = ball.BallSwipe.ShootEnabled && Touches.First is { Phase: TouchPhase.Held };
        if (fingertip.Active) fingertip.PlaceAtPixel(Touches.First!.Value.Position);
    }

    static void ShowThroughKicker(bool isAwaited)
    {
        var ball = BallController.Instance.Ball;
        var isShown = isAwaited && ball.Object.Position.Y < HighestHidden;
        ball.Get<Model>().OwnMaterial().Set("_Nearer", isShown ? SeenThrough : 0);
    }

    void SpreadRings(Vector3 ball)
    {
        hint.PlaceOver(ball);
        for (var i = 0; i < rings.Length; i++) Spread(rings[i], (Clock.Real / RingSeconds + i / (float)rings.Length) % 1);
    }

    static void Spread(Widget ring, float share)
    {
        ring.Scale = new(float.Lerp(SmallestRing, 1, share));
        ring.Alpha = 1 - share * share;
    }
}
