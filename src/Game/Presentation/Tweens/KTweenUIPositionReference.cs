namespace Game.Presentation;

/// <summary>Moves its widget between places on the screen, each of which can be where another object is.</summary>
public sealed class KTweenUIPositionReference : KTweenBase
{
    public Vector3 From, To;
    public SceneObject? FromReference, ToReference;
    public bool UseReferenceFrom, UseReferenceTo;

    Vector3 target;

    protected override void ExecuteTween(float lerpDelta)
    {
        if (FromReference.Exists() && ToReference.Exists())
        {
            var start = UseReferenceFrom ? FromReference.Position : From;
            var end = UseReferenceTo ? ToReference.Position : To;
            target = Vector3.Lerp(start, end, Math.Clamp(lerpDelta, 0, 1));
        }
        Object.Position = target;
    }
}
