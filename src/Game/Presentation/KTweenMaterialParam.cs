namespace Game.Presentation;

/// <summary>Changes a colour of a material.</summary>
public sealed class KTweenMaterialParam : KTweenBase
{
    public SKColor From, To;
    /// <summary>That of the object's own renderer when no other is given.</summary>
    public Material? material;
    public string PropertyName = "_TintColor";

    public override void Init()
    {
        material ??= GetOrNone<Drawable>()?.Material;
        base.Init();
    }

    protected override void ExecuteTween(float lerpDelta) => Show(delta);
    public override void GoTo(float delta) => Show(GetEasedDelta(0, 1, delta));

    void Show(float part) => material?.Set(PropertyName, Vector4.Lerp(Parts(From), Parts(To), Math.Clamp(part, 0, 1)));

    static Vector4 Parts(SKColor color) => new Vector4(color.Red, color.Green, color.Blue, color.Alpha) / 255;
}
