namespace Engine.Sound;

/// <summary>Rounds off the loudest peaks above the knee. They never pass the ceiling.</summary>
public readonly record struct Limiter(float Knee, float Ceiling)
{
    public float Limit(float sample)
    {
        var over = MathF.Abs(sample) - Knee;
        return over <= 0 ? sample : MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh(over / (Ceiling - Knee)), sample);
    }
}
