namespace Game.Match.Core;

/// <summary>Turns a camera towards what it watches, gently.</summary>
public sealed class ReplayCamera : Component
{
    /// <summary>How much of the way it turns in a frame.</summary>
    const float Turning = 0.05f;

    public SceneObject? Target { get; set; }

    protected override void Enabled()
    {
        if (Target.OrNone() is { } target) Object.LookAt(target.Position);
    }

    protected override void Frame()
    {
        if (Target.OrNone() is { } target) Object.Rotation = Quaternion.Slerp(Object.Rotation, Turn.Towards(target.Position - Object.Position), Turning);
    }
}
