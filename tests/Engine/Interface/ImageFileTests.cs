using Engine.Interface;
using SkiaSharp;

namespace Tests.Interface;

/// <summary>A wide image of four upright stripes, unpacked in part or smaller, must show them in the same places.</summary>
public sealed class ImageFileTests : IDisposable
{
    const int Width = 2048, Height = 512;

    static readonly SKColor[] stripes = [SKColors.Red, SKColors.Lime, SKColors.Blue, SKColors.Yellow];

    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public ImageFileTests()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        foreach (var (i, color) in stripes.Index()) surface.Canvas.DrawRect(i * Width / 4, 0, Width / 4, Height, new() { Color = color });
        var bytes = surface.Snapshot().Encode(SKEncodedImageFormat.Webp, quality: 100).ToArray();
        File.WriteAllBytes($"{folder}/Stripes.webp", bytes);
        File.WriteAllBytes($"{folder}/HalfStripes.webp", bytes[..(bytes.Length / 2)]);
        MadePictures.ReadFolder(folder);
    }

    [Theory]
    [InlineData("Stripes", 1080, new[] { 0, 1, 2, 3 })]
    [InlineData("Stripes", 160, new[] { 0, 1, 2, 3 })]
    [InlineData("Stripes mirror", 400, new[] { 3, 2, 1, 0 })]
    [InlineData("Stripes cover", 1080, new[] { 1, 1, 2, 2 })]
    [InlineData("Stripes cover", 160, new[] { 1, 1, 2, 2 })]
    public void An_image_shows_the_same_at_any_size(string picture, int size, int[] seen)
    {
        using var shop = new Shop($"""<Stack><Picture picture="{picture}" at="top left" width="{size}" height="{size}"/></Stack>""");
        using var painted = shop.Picture();
        Assert.Equal(seen.Select(stripe => stripes[stripe]), seen.Select((_, i) => painted.GetPixel(size * (2 * i + 1) / 8, size / 2)));
    }

    [Fact]
    public void A_file_that_is_cut_off_is_named_when_it_is_shown()
    {
        using var shop = new Shop("""<Stack><Picture picture="HalfStripes" at="fill"/></Stack>""");
        Assert.Contains("HalfStripes.webp", Assert.Throws<ContentException>(shop.Picture).Message);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
