namespace Game.Presentation;

/// <summary>Changes its object's scale. The easing is applied twice while it plays: the scenes are tuned to that.</summary>
public sealed class KTweenScale : KTweenBase
{
    public Vector3 From, To;

    protected override void ExecuteTween(float lerpDelta) => GoTo(lerpDelta);

    public override void GoTo(float delta) => Object.Scale = EasingFunction switch
    {
        EasingType.CustomAxis => new(CustomCurve.At(delta), CustomCurve2.At(delta), CustomCurve3.At(delta)),
        EasingType.Custom => From + (To - From) * CustomCurve.At(delta),
        _ => From + (To - From) * KMath.EasedLerp(0, 1, delta, EasingFunction),
    };
}
