namespace Game.Qa;

/// <summary>Keeps its object where another one is.</summary>
public sealed class TestFollowTarget : Component
{
    public SceneObject Target { get; set; } = null!;

    protected override void LateFrame() => Object.Position = Target.Position;
}
