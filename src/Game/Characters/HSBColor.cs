/*
 * Converts colours between red, green, blue and hue, saturation, brightness, and blends them by
 * hue. FromColor and ToColor work in degrees inside, while the stored hue is a share of a turn.
 * Lerp mixes two converted colours and leaves the hue to ShortWayRound, so a blend can pass
 * through red without running round the whole circle.
 */
namespace Game.Characters;

/// <summary>A colour as hue, saturation, brightness and alpha, each 0 to 1. A hue of 1 is a whole turn.</summary>
public record struct HSBColor(float h, float s, float b, float a = 1)
{
    const float FullTurn = 360, Sector = 60;

    public HSBColor(SKColorF color) : this(0, 0, 0) => this = FromColor(color);

    public static HSBColor FromColor(SKColorF color)
    {
        var max = Math.Max(color.Red, Math.Max(color.Green, color.Blue));
        // Black leaves here because the saturation below divides by max.
        if (max <= 0) return new(0, 0, 0, color.Alpha);
        var chroma = max - Math.Min(color.Red, Math.Min(color.Green, color.Blue));
        return new(HueInDegrees(color, max, chroma) / FullTurn, chroma / max, max, color.Alpha);
    }

    static float HueInDegrees(SKColorF color, float max, float chroma)
    {
        // Grey has no chroma to divide by, so its hue is set to 0.
        if (chroma == 0) return 0;
        if (max == color.Green) return Sector * (color.Blue - color.Red) / chroma + 120;
        if (max == color.Blue) return Sector * (color.Red - color.Green) / chroma + 240;
        // Red is the largest. With more blue than green the quotient is negative, and a full turn
        // is added: (1, 0, 0.5) gives -30 + 360 = 330 degrees.
        return Sector * (color.Green - color.Blue) / chroma + (color.Blue > color.Green ? FullTurn : 0);
    }

    public readonly SKColorF ToColor() => ToColor(this);

    public static SKColorF ToColor(HSBColor color)
    {
        var high = color.b;
        if (color.s == 0) return Clamped(high, high, high);
        var chroma = high * color.s;
        var low = high - chroma;
        var hue = color.h * FullTurn;
        // In each sector one channel is high, one low and one moves between them. A hue of 30 with
        // s and b at 1 gives Rising(0) = 0.5, thus (1, 0.5, 0). Above 360 the result is black.
        return hue switch
        {
            < 60 => Clamped(high, Rising(0), low),
            < 120 => Clamped(Falling(120), high, low),
            < 180 => Clamped(low, high, Rising(120)),
            < 240 => Clamped(low, Falling(240), high),
            < 300 => Clamped(Rising(240), low, high),
            <= FullTurn => Clamped(high, low, Falling(FullTurn)),
            _ => Clamped(0, 0, 0),
        };

        float Rising(float from) => low + chroma * (hue - from) / Sector;
        float Falling(float to) => low + chroma * (to - hue) / Sector;
        SKColorF Clamped(float red, float green, float blue) =>
            new(Math.Clamp(red, 0, 1), Math.Clamp(green, 0, 1), Math.Clamp(blue, 0, 1), color.a);
    }

    /// <summary>Black has neither hue nor saturation of its own, and grey no hue: they take the other colour's.</summary>
    public static HSBColor Lerp(HSBColor a, HSBColor b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var mixed = new HSBColor(0, float.Lerp(a.s, b.s, t), float.Lerp(a.b, b.b, t), float.Lerp(a.a, b.a, t));
        // Black is tested before grey, as it lends out its saturation too. Halfway from black to
        // pure red this gives a full red at brightness 0.5, not a washed-out one.
        if (a.b == 0) return mixed with { h = b.h, s = b.s };
        if (b.b == 0) return mixed with { h = a.h, s = a.s };
        if (a.s == 0) return mixed with { h = b.h };
        if (b.s == 0) return mixed with { h = a.h };
        return mixed with { h = ShortWayRound(a.h, b.h, t) };
    }

    static float ShortWayRound(float from, float to, float share)
    {
        // Subtracting the nearest whole turn leaves at most half a turn either way. From 0.9 to
        // 0.1 the way is -0.8 + 1 = 0.2; at share 0.75 the hue is 1.05, which wraps to 0.05.
        var way = to - from - MathF.Round(to - from);
        var hue = from + way * share;
        return hue is < 0 or > 1 ? hue - MathF.Floor(hue) : hue;
    }
}
