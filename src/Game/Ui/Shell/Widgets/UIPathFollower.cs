namespace Game.Ui.Shell;

/// <summary>Keeps its widget over a point of a path in space.</summary>
public sealed class UIPathFollower : Component
{
    public BezierPath Path { get; set; } = null!;
    /// <summary>The share of the path's length, from 0 to 1.</summary>
    public float Delta { get; set; }

    protected override void Frame()
    {
        if (Camera.MainOrNone is not { } camera || Get<Widget>().Root is not { } screen) return;
        Object.Position = new(camera.ToScreen(Path.PointAt(Delta * Path.Length)) / screen.Scale, 0);
    }
}
