using static Game.Presentation.Art;

namespace Game.Characters;

/// <summary>The supporters' flags. White is where the second colour goes.</summary>
static class FlagPatterns
{
    const int Pixels = 128;

    public static IReadOnlyList<Texture> All { get; } =
    [
        Flag((canvas, mark) => canvas.DrawRect(-100, -34, 200, 68, mark)),
        Flag((canvas, mark) => canvas.DrawRect(-34, -100, 68, 200, mark)),
        Flag((canvas, mark) => Polygon(canvas, mark, new(-100, -100), new(100, 100), new(-100, 100))),
        Flag((canvas, mark) => Polygon(canvas, mark, new(0, -80), new(80, 0), new(0, 80), new(-80, 0))),
        Flag(Quarters),
    ];

    static void Quarters(SKCanvas canvas, SKPaint mark)
    {
        canvas.DrawRect(-100, -100, 100, 100, mark);
        canvas.DrawRect(0, 0, 100, 100, mark);
    }

    static PaintedTexture Flag(Action<SKCanvas, SKPaint> marks) => new(Pixels, Pixels, canvas =>
    {
        canvas.Clear(SKColors.Black);
        Fit(canvas, new(0, 0, Pixels, Pixels));
        using var mark = Plain(SKColors.White);
        marks(canvas, mark);
    });
}
