namespace Game.Presentation;

/// <summary>Grey patterns that repeat without a seam. Middle grey means "as it is", so from afar they fade to nothing.</summary>
static class GrassArt
{
    const int BladesSize = 512, BladeCount = 14000, CloudsSize = 256;

    public static Texture Blades { get; } = new PaintedTexture(BladesSize, BladesSize, PaintBlades) { Edge = Edge.Repeat };
    /// <summary>Soft blotches, for the patches of a lawn as for the sky.</summary>
    public static Texture Clouds { get; } = new PaintedTexture(CloudsSize, CloudsSize, PaintClouds) { Edge = Edge.Repeat };

    static void PaintBlades(SKCanvas canvas)
    {
        const int Shades = 8, Longest = 13;
        var tile = new SKPoint(0, BladesSize);
        var scatter = new Scatter(5);
        using var pen = new SKPaint { StrokeWidth = 2.2f, IsAntialias = true };
        // Painted by the processor: thousands of small strokes are slow to send to a card.
        using var bitmap = new SKBitmap(BladesSize, BladesSize);
        using var lawn = new SKCanvas(bitmap);
        lawn.Clear(Grey(0.42f));
        for (var blade = 0; blade < BladeCount; blade++)
        {
            var root = new SKPoint(scatter.Next(BladesSize), scatter.Next(BladesSize));
            var way = new SKPoint(scatter.Between(-4, 4), scatter.Between(5, Longest));
            pen.Color = Grey(0.2f + 0.75f * scatter.Next(Shades) / Shades);
            lawn.DrawLine(root, root + way, pen);
            if (root.Y > BladesSize - Longest) lawn.DrawLine(root - tile, root + way - tile, pen);
        }
        canvas.DrawBitmap(bitmap, 0, 0, SKSamplingOptions.Default);
    }

    static void PaintClouds(SKCanvas canvas)
    {
        const float Frequency = 6f / CloudsSize;
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(Frequency, Frequency, 5, 3, new SKSizeI(CloudsSize, CloudsSize));
        using var opaque = SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 1]);
        using var paint = new SKPaint { Shader = noise, ColorFilter = opaque };
        canvas.DrawPaint(paint);
    }

    static SKColor Grey(float shade) => (SKColor)new SKColorF(shade, shade, shade);
}
