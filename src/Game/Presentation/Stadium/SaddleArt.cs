namespace Game.Presentation;

/// <summary>The numbers on the racehorses' saddlecloths, side by side. Only their shape counts.</summary>
static class SaddleArt
{
    const int Side = 64;

    public static Texture Numbers { get; } = new PaintedTexture(Side * Caballo.InARace, Side, canvas =>
    {
        var font = TextBlock.FontOf(Side, "Bold");
        using var paint = Art.Plain(SKColors.White);
        for (var i = 0; i < Caballo.InARace; i++)
            canvas.DrawText($"{i + 1}", (i + 0.5f) * Side, Side * 0.86f, SKTextAlign.Center, font, paint);
    });
}
