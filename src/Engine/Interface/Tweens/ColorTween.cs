namespace Engine.Interface;

/// <summary>Changes the colour of a text, picture or bar.</summary>
public sealed class ColorTween : Tween
{
    public SKColor From { get; set; } = SKColors.White;
    public SKColor To { get; set; } = SKColors.White;

    protected override void Apply(float part) => Get<Widget>().Tint = Tone.Mix(From, To, part);
}
