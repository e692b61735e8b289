namespace Engine.Animation;

/// <summary>Ways from 0 to 1 without a jolt.</summary>
static class Easing
{
    public static float Smooth(float part)
    {
        var t = Math.Clamp(part, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>0 at one value and 1 at another, which may be the smaller one.</summary>
    public static float Between(float from, float to, float value) => Smooth((value - from) / (to - from));

    /// <summary>The share of its way that something makes which follows a target with a lag, whatever the frame rate.</summary>
    public static float Follow(float seconds, float lagSeconds) => 1 - MathF.Exp(-seconds / lagSeconds);
}
