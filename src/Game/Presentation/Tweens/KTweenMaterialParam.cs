namespace Game.Presentation;

/// <summary>Changes a colour of its object's material.</summary>
public sealed class KTweenMaterialParam : KTweenBase
{
    public SKColor From = SKColors.White, To = SKColors.White;
    /// <summary>Without one the object's own is taken.</summary>
    public Material? material;
    public string PropertyName = "_TintColor";

    protected override void ExecuteTween(float lerpDelta) => Apply(lerpDelta);
    public override void GoTo(float delta) => Apply(GetEasedDelta(0, 1, delta));

    void Apply(float share)
    {
        material ??= Get<Drawable>().OwnMaterial();
        material.Set(PropertyName, Vector4.Lerp(Material.PartsOf(From), Material.PartsOf(To), Math.Clamp(share, 0, 1)));
    }
}
