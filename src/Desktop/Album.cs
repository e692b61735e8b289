using System.Runtime.InteropServices;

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

    /// <summary>Of the next picture that the window shows.</summary>
    public void Take(string name) => wanted.Enqueue(name);

    void Develop()
    {
        if (wanted.Count == 0) return;
        var image = LoadImageFromScreen();
        using var picture = SKImage.FromPixelCopy(new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)image.Data);
        UnloadImage(image);
        using var file = picture.Encode(SKEncodedImageFormat.Png, 90);
        while (wanted.TryDequeue(out var name)) Storage.WriteSafely(Path.Combine(folder, $"{name}.png"), file.AsSpan());
    }
}
