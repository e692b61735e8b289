namespace Game.Characters;

/// <summary>A colour as hue, saturation, brightness and alpha, each 0 to 1. A hue of 1 is a whole turn.</summary>
public record struct HSBColor(float h, float s, float b, float a = 1)
{
    const float Turn = 360;

    public HSBColor(SKColorF color) : this(0, 0, 0) => this = FromColor(color);

    public static HSBColor FromColor(SKColorF color)
    {
        var (red, green, blue) = (color.Red, color.Green, color.Blue);
        var max = Math.Max(red, Math.Max(green, blue));
        if (max <= 0) return new(0, 0, 0, color.Alpha);
        var delta = max - Math.Min(red, Math.Min(green, blue));
        var hue = delta == 0 ? 0
            : max == green ? 60 * (blue - red) / delta + 120
            : max == blue ? 60 * (red - green) / delta + 240
            : 60 * (green - blue) / delta + (blue > green ? Turn : 0);
        return new((hue < 0 ? hue + Turn : hue) / Turn, delta / max, max, color.Alpha);
    }

    public readonly SKColorF ToColor() => ToColor(this);

    public static SKColorF ToColor(HSBColor color)
    {
        var (bright, chroma) = (color.b, color.b * color.s);
        var low = bright - chroma;
        if (color.s == 0) return Clamped(bright, bright, bright);
        var hue = color.h * Turn;
        float Rising(float from) => low + chroma * (hue - from) / 60;
        float Falling(float to) => low + chroma * (to - hue) / 60;
        return hue switch
        {
            < 60 => Clamped(bright, Rising(0), low),
            < 120 => Clamped(Falling(120), bright, low),
            < 180 => Clamped(low, bright, Rising(120)),
            < 240 => Clamped(low, Falling(240), bright),
            < 300 => Clamped(Rising(240), low, bright),
            <= Turn => Clamped(bright, low, Falling(Turn)),
            _ => Clamped(0, 0, 0),
        };

        SKColorF Clamped(float red, float green, float blue) => new(Math.Clamp(red, 0, 1), Math.Clamp(green, 0, 1), Math.Clamp(blue, 0, 1), color.a);
    }

    /// <summary>Black has no hue of its own, grey neither: they take the other's. The hue goes the shorter way round.</summary>
    public static HSBColor Lerp(HSBColor a, HSBColor b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var (hue, saturation) = a.b == 0 ? (b.h, b.s) : b.b == 0 ? (a.h, a.s) : (a.s == 0 ? b.h : b.s == 0 ? a.h : Between(a.h, b.h, t), float.Lerp(a.s, b.s, t));
        return new(hue, saturation, float.Lerp(a.b, b.b, t), float.Lerp(a.a, b.a, t));
    }

    static float Between(float from, float to, float part)
    {
        var way = (to - from) % 1;
        way = way > 0.5f ? way - 1 : way < -0.5f ? way + 1 : way;
        var hue = from + way * part;
        return hue < 0 ? hue + 1 : hue > 1 ? hue - 1 : hue;
    }
}
