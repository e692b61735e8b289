namespace Engine.Testing;

/// <summary>The project's folder for what tests and tools leave to be looked at.</summary>
public static class Artifacts
{
    public static string PathOf(string name) => Path.GetFullPath(Path.Combine(Content.Folder, "..", "artifacts", name));

    public static void Keep(SKImage picture, string file)
    {
        using var pixels = picture.PeekPixels();
        // Quick rather than small: a test run leaves hundreds.
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 2))!;
        Storage.WriteSafely(file, png.AsSpan());
    }
}
