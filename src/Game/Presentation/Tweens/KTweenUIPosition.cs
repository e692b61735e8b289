namespace Game.Presentation;

/// <summary>Moves its widget. Places are units from where the layout puts it.</summary>
public sealed class KTweenUIPosition : KTweenBase
{
    public Vector3 From, To;

    protected override void ExecuteTween(float lerpDelta)
    {
        var place = Vector3.Lerp(From, To, Math.Clamp(lerpDelta, 0, 1));
        Object.LocalPosition = new(place.X, place.Y, Object.LocalPosition.Z);
    }
}
