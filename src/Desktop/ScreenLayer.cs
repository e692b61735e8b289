namespace Desktop;

/// <summary>A texture of the window's size that keeps a screen's picture. Only what has changed in it is painted again.</summary>
sealed class ScreenLayer : IDisposable
{
    readonly Screen screen;
    readonly Painter painter;
    readonly Texture2D texture;
    readonly SKSurface surface;
    readonly Action<SKCanvas> paintChanges;
    bool isBlank;

    public ScreenLayer(Screen screen, Painter painter)
    {
        this.screen = screen;
        this.painter = painter;
        paintChanges = screen.Paint;
        texture = GpuTextures.MakeBlank((int)Size.X, (int)Size.Y);
        surface = painter.SurfaceOf(texture);
        surface.Canvas.Clear();
        Paint();
    }

    public Vector2 Size { get; } = Window.Size;

    public void Paint()
    {
        painter.Paint(texture, surface, paintChanges);
        isBlank = screen.IsBlank;
    }

    /// <summary>Without a graphics card every layer costs milliseconds, also one that shows nothing.</summary>
    public void Show()
    {
        if (!isBlank) DrawTextureEx(texture, Vector2.Zero, 0, 1 / Points.Pixels, Raylib_cs.Color.White);
    }

    public void Dispose()
    {
        surface.Dispose();
        UnloadTexture(texture);
    }
}
