namespace Engine.Interface;

/// <summary>Fades its widget with all that is in it.</summary>
public sealed class FadeTween : Tween
{
    public float From { get; set; }
    public float To { get; set; } = 1;

    protected override void Apply(float part) => Get<Widget>().Alpha = Math.Clamp(From + (To - From) * part, 0, 1);
}
