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
        var screen = LoadImageFromScreen();
        // The game may have only the upper left of the window.
        var width = Math.Min(screen.Width, (int)Window.Size.X);
        var height = Math.Min(screen.Height, (int)Window.Size.Y);
        var pixels = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var picture = SKImage.FromPixelCopy(pixels, (nint)screen.Data, screen.Width * pixels.BytesPerPixel);
        UnloadImage(screen);
        while (wanted.TryDequeue(out var file)) Artifacts.Keep(picture, file);
    }
}
