namespace Game.Presentation;

/// <summary>Moves its widget between two places on the screen.</summary>
public sealed class KTweenUIPositionNoAnchor : KTweenBase
{
    public Vector3 From, To;

    protected override void ExecuteTween(float lerpDelta) => Object.Position = Vector3.Lerp(From, To, Math.Clamp(lerpDelta, 0, 1));
}
