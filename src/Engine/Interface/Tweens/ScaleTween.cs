namespace Engine.Interface;

/// <summary>Makes its object larger or smaller.</summary>
public sealed class ScaleTween : Tween
{
    public Vector3 From { get; set; } = Vector3.One;
    public Vector3 To { get; set; } = Vector3.One;

    protected override void Apply(float part) => Object.Scale = From + (To - From) * part;
}
