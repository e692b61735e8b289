namespace Desktop;

/// <summary>A texture of the window's size that keeps a screen's picture. Only what has changed in it is painted again.</summary>
sealed class ScreenLayer : IDisposable
{
    readonly Screen screen;
    readonly Painter painter;
    readonly RenderTexture2D target;
    readonly SKSurface surface;
    readonly Action<SKCanvas> paintChanges;
    bool isBlank;

    public ScreenLayer(Screen screen, Painter painter)
    {
        this.screen = screen;
        this.painter = painter;
        paintChanges = screen.Paint;
        target = LoadRenderTexture((int)Size.X, (int)Size.Y);
        surface = painter.SurfaceOf(target.Texture.Id, (int)Size.X, (int)Size.Y);
        surface.Canvas.Clear();
        Paint();
    }

    public Vector2 Size { get; } = Window.Size;

    public void Paint()
    {
        painter.Paint(surface, paintChanges);
        isBlank = screen.IsBlank;
    }

    /// <summary>Without a graphics card every layer costs milliseconds, also one that shows nothing.</summary>
    public void Show()
    {
        if (!isBlank) DrawTexture(target.Texture, 0, 0, Raylib_cs.Color.White);
    }

    public void Dispose()
    {
        surface.Dispose();
        UnloadRenderTexture(target);
    }
}
