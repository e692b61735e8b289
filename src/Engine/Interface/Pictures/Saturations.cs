namespace Engine.Interface;

/// <summary>Filters that take colour away, in steps too small to be seen, so that a fade to grey makes each only once.</summary>
static class Saturations
{
    const int Steps = 32;
    /// <summary>How much each colour counts for brightness.</summary>
    const float Red = 0.3f, Green = 0.59f, Blue = 0.11f;

    static readonly SKColorFilter?[] filters = new SKColorFilter?[Steps];

    /// <summary>Null for full colours.</summary>
    public static SKColorFilter? FilterOf(float saturation)
    {
        var step = (int)MathF.Round(Math.Max(0, saturation) * Steps);
        return step >= Steps ? null : filters[step] ??= Make(step / (float)Steps);
    }

    static SKColorFilter Make(float kept)
    {
        var (red, green, blue) = (Red * (1 - kept), Green * (1 - kept), Blue * (1 - kept));
        return SKColorFilter.CreateColorMatrix(
            [red + kept, green, blue, 0, 0, red, green + kept, blue, 0, 0, red, green, blue + kept, 0, 0, 0, 0, 0, 1, 0]);
    }
}
