namespace Game.Presentation;

/// <summary>Turns its object about an axis, from where it is at the start.</summary>
public sealed class KTweenRotation : KTweenBase
{
    /// <summary>Degrees.</summary>
    public float From, To;
    public Vector3 Axis;

    Quaternion start = Quaternion.Identity;

    public override void Init()
    {
        start = Object.Rotation;
        base.Init();
    }

    protected override void ExecuteTween(float lerpDelta)
    {
        var angle = From + (To - From) * Math.Clamp(lerpDelta, 0, 1);
        Object.Rotation = start * Turn.About(Axis, angle);
    }

    public override void GoTo(float delta) { }
}
