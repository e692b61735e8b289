namespace Game.Match.Ball;

/// <summary>Makes the curve that a shot or a pass flies.</summary>
public sealed class BallCurves : Component
{
    public float MaxEffectDistance { get; private set; }
    public float EffectDirection { get; private set; }

    public void Init() { }
}
