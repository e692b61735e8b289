namespace Game.Presentation;

/// <summary>Changes its widget's scale.</summary>
public sealed class KTweenUIScale : KTweenBase
{
    public Vector3 From, To;

    public override void Init()
    {
        GoTo(0);
        base.Init();
    }

    protected override void ExecuteTween(float lerpDelta) => Object.Scale = Vector3.Lerp(From, To, Math.Clamp(lerpDelta, 0, 1));
}
