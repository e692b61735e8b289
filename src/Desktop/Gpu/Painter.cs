namespace Desktop.Gpu;

/// <summary>Lets Skia paint into textures, and show textures in what it paints.</summary>
abstract class Painter : IDisposable
{
    /// <summary>Paints a texture anew.</summary>
    public void Paint(Texture2D texture, Action<SKCanvas> paint)
    {
        using var surface = SurfaceOf(texture);
        Paint(texture, surface, canvas =>
        {
            canvas.Clear();
            paint(canvas);
        });
    }

    /// <summary>For a texture that is painted again and again. Paint at once: only that puts the graphics driver's state back.</summary>
    public abstract SKSurface SurfaceOf(Texture2D texture);

    /// <summary>Paints on the texture's surface. What was there stays below.</summary>
    public abstract void Paint(Texture2D texture, SKSurface surface, Action<SKCanvas> paint);

    /// <summary>A texture as an image, to be drawn and disposed at once. Null if this canvas could not show it.</summary>
    /// <param name="isUpsideDown">What cameras draw stands on its head.</param>
    public abstract SKImage? ImageOf(Texture2D texture, bool isUpsideDown, SKCanvas canvas);

    public abstract void Dispose();
}
