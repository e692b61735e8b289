namespace Desktop;

/// <summary>
/// The window library counts in points, the game and the graphics card in pixels. Only on a Retina screen are they not the same: there a
/// point is two pixels wide and high.
/// </summary>
static class Points
{
    /// <summary>How many pixels a point is wide and high.</summary>
    public static float Pixels => GetScreenHeight() is > 0 and var points ? GetRenderHeight() / (float)points : 1;

    public static Vector2 WindowInPixels => new(GetRenderWidth(), GetRenderHeight());
    public static Vector2 MouseInPixels => GetMousePosition() * Pixels;
}
