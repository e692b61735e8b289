using Engine.Testing;

namespace Desktop;

/// <summary>Keeps pictures of the window as PNG files.</summary>
sealed unsafe class Album
{
    readonly string folder;
    readonly Queue<string> wanted = new();

    public Album(string folder, GameWindow window)
    {
        this.folder = folder;
        window.Drawn += Develop;
    }

    public bool IsWaiting => wanted.Count > 0;

    /// <summary>Has the next picture that the window shows saved, and returns the file's path.</summary>
    public string Take(string name)
    {
        var file = Path.Combine(folder, $"{name}.png");
        wanted.Enqueue(file);
        return file;
    }

    void Develop()
    {
        if (wanted.Count == 0) return;
        var (width, height) = (GetRenderWidth(), GetRenderHeight());
        // The window library's own picture of the screen would have the wrong size where the system scales its windows.
        var screen = Rlgl.ReadScreenPixels(width, height);
        // The game may have only the upper left of the window.
        var pixels = new SKImageInfo(Math.Min(width, (int)Window.Size.X), Math.Min(height, (int)Window.Size.Y), SKColorType.Rgba8888,
            SKAlphaType.Opaque);
        using var picture = SKImage.FromPixelCopy(pixels, (nint)screen, width * pixels.BytesPerPixel);
        MemFree(screen);
        while (wanted.TryDequeue(out var file)) Artifacts.Keep(picture, file);
    }
}
