namespace Game.Match.Ball;

/// <summary>The line under the finger: ribbons over each other, thin at the ball and broad at the finger. It hangs before the camera and fades when the finger is lifted.</summary>
public sealed class SwipeLine : Component
{
    /// <summary>Real seconds until a finished line is gone.</summary>
    const float FadeSeconds = 0.35f;
    const float ThinEnd = 0.25f;

    Line[] ribbons = [];
    float lifted = float.PositiveInfinity;

    protected override void Created()
    {
        ribbons = [.. Object.All<Line>()];
        End();
    }

    public void Begin() => lifted = float.PositiveInfinity;

    public void Show(List<Vector3> line)
    {
        foreach (var ribbon in ribbons)
        {
            ribbon.IsEnabled = true;
            ribbon.Points.Clear();
            foreach (var point in line) ribbon.Points.Add(Object.ToLocal(point));
        }
    }

    public void End() { if (float.IsInfinity(lifted)) lifted = Clock.Real; }

    protected override void LateFrame()
    {
        var left = Math.Clamp(1 - (Clock.Real - lifted) / FadeSeconds, 0, 1);
        foreach (var ribbon in ribbons)
        {
            if (left == 0) ribbon.IsEnabled = false;
        }
    }
}
