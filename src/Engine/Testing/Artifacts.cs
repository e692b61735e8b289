namespace Engine.Testing;

/// <summary>The project's folder for what tests and tools leave to be looked at.</summary>
public static class Artifacts
{
    public static string PathOf(string name) => Path.GetFullPath(Path.Combine(Content.Folder, "..", "artifacts", name));

    /// <summary>The interface as it is now, over plain grass: 3D needs the window.</summary>
    public static void KeepScreens(string file)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Window.Size.X, (int)Window.Size.Y));
        surface.Canvas.Clear(new SKColor(0x2C, 0x6B, 0x3F));
        foreach (var screen in Interface.Screen.Shown) screen.PaintWhole(surface.Canvas);
        using var picture = surface.Snapshot();
        Keep(picture, file);
    }

    public static void Keep(SKImage picture, string file)
    {
        using var pixels = picture.PeekPixels();
        // Quick rather than small: a test run leaves hundreds.
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 2))!;
        Storage.WriteSafely(file, png.AsSpan());
    }
}
