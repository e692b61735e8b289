namespace Game.Presentation;

/// <summary>Changes the colour of a picture.</summary>
public sealed class KTweenUIImageColor : KTweenBase
{
    public SKColor From, To;
    /// <summary>The object's own picture when no other is given.</summary>
    public Picture? Image;

    protected override void ExecuteTween(float lerpDelta)
    {
        Image ??= GetOrNone<Picture>();
        if (Image.Exists()) Image.Tint = Tone.Mix(From, To, lerpDelta);
    }
}
