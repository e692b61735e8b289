namespace Game.Presentation;

/// <summary>What all adverts have in common: pictures of one board's shape, one above the other, and a way to write on them.</summary>
static class BoardStrip
{
    public const int Width = 960, Height = 128;

    /// <summary>The painter gets each frame's number, and a canvas that shows that frame alone.</summary>
    public static Texture Of(int frames, Action<SKCanvas, int> paintFrame) => new PaintedTexture(Width, Height * frames, canvas =>
    {
        for (var frame = 0; frame < frames; frame++)
        {
            canvas.Save();
            canvas.Translate(0, frame * Height);
            canvas.ClipRect(new(0, 0, Width, Height));
            paintFrame(canvas, frame);
            canvas.Restore();
        }
    }) { Edge = Edge.Repeat };

    public static void Fill(SKCanvas canvas, params SKColor[] colors) =>
        Art.Blend(canvas, new(-1, -1, Width + 1, Height + 1), new(0, 0), new(Width, 0), colors);

    /// <summary>A sign and a name beside it, together in the middle.</summary>
    public static void Logo(SKCanvas canvas, string sign, string name, SKColor signColor, SKColor nameColor)
    {
        const float SignSize = 100, Gap = 22, TextSize = 88, Baseline = 96;
        var font = TextBlock.FontOf(TextSize, "Bold");
        var left = (Width - SignSize - Gap - font.MeasureText(name)) / 2;
        Sign(canvas, sign, SKRect.Create(left, (Height - SignSize) / 2, SignSize, SignSize), signColor);
        using var ink = Art.Plain(nameColor);
        canvas.DrawText(name, left + SignSize + Gap, Baseline, SKTextAlign.Left, font, ink);
    }

    public static void Sign(SKCanvas canvas, string sign, SKRect area, SKColor color)
    {
        const float DrawnSize = 24;
        using var paint = Art.Plain(color);
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width / DrawnSize);
        canvas.DrawPath(Brush.Icon(sign), paint);
        canvas.Restore();
    }
}
