namespace Game.Presentation;

/// <summary>The game's shared maths: ranges, easing, and what the other files of this class add for points and lines.</summary>
public static partial class KMath
{
    const float YardsInMetre = 1.09361f;
    const float HalfPi = 1.5707964f;
    const float Pi = 3.1415927f;
    const float DegreesInRadian = 57.29578f;

    public static bool Similar(float a, float b, float tolerance) => MathF.Abs(b - a) <= tolerance;

    /// <summary>Moves a value from one range to another. A value outside the old range lands outside the new one.</summary>
    public static float Remap(float value, float oldMin, float oldMax, float newMin, float newMax) =>
        (value - oldMin) / (oldMax - oldMin) * (newMax - newMin) + newMin;

    /// <summary>Like <see cref="Remap"/>, but kept between the new ends, which must stand in rising order.</summary>
    public static float RemapClamped(float value, float oldMin, float oldMax, float newMin, float newMax)
    {
        var remapped = Remap(value, oldMin, oldMax, newMin, newMax);
        return remapped < newMin ? newMin : remapped > newMax ? newMax : remapped;
    }

    public static float ConvertMeterToYard(float value) => value * YardsInMetre;

    public static float EasingIn_Power(float p, int n) => MathF.Pow(p, n);
    public static float EasingOut_Power(float p, int n) => SignOf(n) * (SignOf(n) + MathF.Pow(p - 1, n));

    public static float EasingInOut_Power(float p, int n)
    {
        var q = 2 * p;
        return q < 1 ? MathF.Pow(q, n) / 2 : SignOf(n) / 2f * (MathF.Pow(q - 2, n) + 2 * SignOf(n));
    }

    static int SignOf(int power) => power % 2 == 0 ? -1 : 1;

    public static float EasingIn_Sine(float p) => MathF.Sin(p * HalfPi - HalfPi) + 1;
    public static float EasingOut_Sin(float p) => MathF.Sin(p * HalfPi);
    public static float EasingInOut_Sin(float p) => (MathF.Sin(p * Pi - HalfPi) + 1) * 0.5f;

    /// <summary>Runs from one value to another along an easing curve. Quadratic and Cubic start fast and end slowly.</summary>
    public static float EasedLerp(float from, float to, float delta, EasingType easing) => easing switch
    {
        EasingType.Linear => from + (to - from) * delta,
        EasingType.SinInOut => from + (to - from) * EasingInOut_Sin(delta),
        EasingType.SinIn => from + (to - from) * EasingIn_Sine(delta),
        EasingType.SinOut => from + (to - from) * EasingOut_Sin(delta),
        EasingType.Quadratic => from + (to - from) * EasingOut_Power(delta, 2),
        EasingType.Cubic => from + (to - from) * EasingOut_Power(delta, 3),
        _ => 0,
    };
}
