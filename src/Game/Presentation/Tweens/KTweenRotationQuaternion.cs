namespace Game.Presentation;

/// <summary>Turns its object from one rotation to another on the shortest way.</summary>
public sealed class KTweenRotationQuaternion : KTweenBase
{
    /// <summary>Degrees about x, y and z.</summary>
    public Vector3 From, To;
    public bool isLocal = true;

    protected override void ExecuteTween(float lerpDelta)
    {
        var rotation = Quaternion.Slerp(Turn.Degrees(From.X, From.Y, From.Z), Turn.Degrees(To.X, To.Y, To.Z), Math.Clamp(delta, 0, 1));
        if (isLocal) Object.LocalRotation = rotation;
        else Object.Rotation = rotation;
    }

    public override void GoTo(float delta) { }
}
