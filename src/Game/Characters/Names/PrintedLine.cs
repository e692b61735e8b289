namespace Game.Characters;

/// <summary>A line of heavy white type on a texture, in pixels. A long text is squeezed, never cut.</summary>
sealed record PrintedLine(float Size, float Baseline, float MostWidth, float Narrowing)
{
    /// <summary>An outline of this share of the size makes the type heavier than the typeface's boldest cut.</summary>
    const float Fattening = 0.025f;

    public void Paint(SKCanvas canvas, string text, float middle)
    {
        if (text == "") return;
        var font = TextBlock.FontOf(Size, "Bold");
        using var ink = Art.Plain(SKColors.White);
        ink.Style = SKPaintStyle.StrokeAndFill;
        ink.StrokeWidth = Size * Fattening;
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(middle, Baseline);
        canvas.Scale(Math.Min(Narrowing, MostWidth / font.MeasureText(text)), 1);
        canvas.DrawText(text, 0, 0, SKTextAlign.Center, font, ink);
    }
}
