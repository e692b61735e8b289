namespace Engine.Interface;

/// <summary>Keeps its widget's middle on that of another, also on another screen. Disabled, it leaves the widget where it is.</summary>
public sealed class Anchor : Component
{
    public Widget? Target { get; set; }
    /// <summary>From the target's middle, in units: right and down.</summary>
    public Vector2 Offset { get; set; }

    protected override void LateFrame() => Follow();

    /// <summary>Now, instead of at the end of the frame.</summary>
    public void Follow()
    {
        const float Unseen = 0.01f;
        if (!Target.Exists() || !Target.IsShown) return;
        var place = Target.Position + new Vector3(Offset, 0);
        if (Vector3.Distance(place, Object.Position) > Unseen) Object.Position = place;
    }
}
