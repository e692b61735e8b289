namespace Game.Tutorial;

/// <summary>A hand that draws a line on the pitch over and over, on real time. The line comes and goes with it.</summary>
public sealed class SwipeHint : Component
{
    const float PressSeconds = 0.4f, MoveSeconds = 0.9f, RestSeconds = 0.6f;

    [Child("AnimationHand")] readonly TutorialHand hand = null!;

    PathLineRenderer? line;
    float start;

    public void Show(PathLineRenderer path, Vector3 from, Vector3 to)
    {
        (line, start) = (path, Clock.Real);
        line.Object.Parent!.Active = Object.Active = true;
        line.CreateLine(from, to);
    }

    /// <param name="share">Of the way, from 0 to 1.</param>
    public Vector2 PixelAt(float share) => ZVCamera.Instance.Camera.ToScreen(line!.At(share));

    protected override void Disabled() => line.OrNone()?.Object.Parent!.Active = false;

    protected override void Frame()
    {
        if (line is null) return;
        var share = ((Clock.Real - start) % (PressSeconds + MoveSeconds + RestSeconds) - PressSeconds) / MoveSeconds;
        hand.IsPressed = share < 1;
        hand.PointAt(PixelAt(Math.Clamp(share, 0, 1)));
    }
}
