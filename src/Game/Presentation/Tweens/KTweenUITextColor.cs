namespace Game.Presentation;

/// <summary>Changes the colour of its label.</summary>
public sealed class KTweenUITextColor : KTweenBase
{
    public SKColor From, To;

    /// <summary>It always begins forward.</summary>
    public override void Init()
    {
        if (playOnInit) Play();
    }

    protected override void ExecuteTween(float lerpDelta) => Get<Label>().Tint = Tone.Mix(From, To, lerpDelta);
}
