namespace Game.Presentation;

/// <summary>
/// How far a fade has come, in real time. Each frame applies what was measured in the frame before, so every fade begins at its start.
/// </summary>
struct Fade(float seconds)
{
    readonly float start = Clock.Real;
    float progress;

    public readonly bool GoesOn => progress < 1;

    public float Step()
    {
        var now = progress;
        progress = seconds <= 0 ? 1 : (Clock.Real - start) / seconds;
        return now;
    }
}
