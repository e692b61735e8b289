using static Game.Match.Core.SCTypes;
using static Game.Presentation.Art;

namespace Game.Characters;

/// <summary>The one table of shirt patterns: for each a texture for the footballers and a picture for the screens.</summary>
/// <remarks>A texture shows the shirt spread out, from -100 to 100 both ways. Red puts the second colour on the body, green on the
/// sleeves, and blue asks for a calm panel behind the name and number.</remarks>
public static class ShirtPatterns
{
    const int Pixels = 256;

    sealed record Pattern(TipoEquipacion Type, string Icon, SKColor Ground, Action<SKCanvas, SKPaint> Marks);

    static readonly SKColor quiet = SKColors.Black, busy = new(0, 0, 255), otherSleeves = new(0, 255, 0);

    static readonly Pattern[] patterns =
    [
        new(TipoEquipacion.Cuadros, "checks", busy, Checks),
        new(TipoEquipacion.LineaCentralHorizontal, "chest", busy, (canvas, mark) => canvas.DrawRect(-100, -36, 200, 40, mark)),
        new(TipoEquipacion.LineaCentralVertical, "band", busy, (canvas, mark) => canvas.DrawRect(-19, -100, 38, 200, mark)),
        new(TipoEquipacion.LineaDiagonal, "sash", busy, Sash),
        new(TipoEquipacion.LineasHorizontales, "hoops", busy, Hoops),
        new(TipoEquipacion.Lisa, "plain", quiet, SidePanels),
        new(TipoEquipacion.LisaMangasDistintas, "sleeves", otherSleeves, SidePanels),
        new(TipoEquipacion.RayasVerticales, "stripes", busy, Stripes),
        new(TipoEquipacion.Entrenamiento, "training", otherSleeves, Chevron),
    ];

    public static IReadOnlyList<Texture> Textures { get; } =
        [.. patterns.Select(pattern => new PaintedTexture(Pixels, Pixels, canvas => Paint(canvas, pattern)))];

    /// <summary>Sources for a picture widget, whose material gives the colours. The training kit has none.</summary>
    public static IReadOnlyList<string> Sprites { get; } = [.. patterns.SkipLast(1).Select(pattern => $"shirt {pattern.Icon}")];

    public static Texture TextureOf(TipoEquipacion type) => Textures[IndexOf(type)];

    public static string SpriteOf(TipoEquipacion type) => Sprites.ElementAtOrDefault(IndexOf(type)) ?? Sprites[0];

    /// <summary>An unknown pattern counts as the first.</summary>
    static int IndexOf(TipoEquipacion type) => Math.Max(0, Array.FindIndex(patterns, pattern => pattern.Type == type));

    static void Paint(SKCanvas canvas, Pattern pattern)
    {
        canvas.Clear(pattern.Ground);
        Fit(canvas, new(0, 0, Pixels, Pixels));
        using var mark = Plain(pattern.Ground.WithRed(255));
        pattern.Marks(canvas, mark);
    }

    static void Checks(SKCanvas canvas, SKPaint mark)
    {
        const int Side = 25, Across = 8;
        for (var row = 0; row < Across; row++)
            for (var column = row % 2; column < Across; column += 2)
                canvas.DrawRect(-100 + column * Side, -100 + row * Side, Side, Side, mark);
    }

    static void Sash(SKCanvas canvas, SKPaint mark) => Polygon(canvas, mark, new(84, -100), new(34, -100), new(-100, 90), new(-62, 107));

    /// <summary>
    /// They run on over the sleeves. Like the stripes they leave more room to the first colour, which tells the sides apart from afar.
    /// </summary>
    static void Hoops(SKCanvas canvas, SKPaint mark)
    {
        mark.Color = SKColors.White;
        for (var top = -59; top < 100; top += 42) canvas.DrawRect(-100, top, 200, 15, mark);
    }

    static void Stripes(SKCanvas canvas, SKPaint mark)
    {
        for (var left = -96; left < 100; left += 44) canvas.DrawRect(left, -100, 16, 200, mark);
    }

    static void SidePanels(SKCanvas canvas, SKPaint mark)
    {
        foreach (var side in new[] { -1, 1 })
            Polygon(canvas, mark, new(side * 100, -20), new(side * 86, -20), new(side * 80, 100), new(side * 100, 100));
    }

    static void Chevron(SKCanvas canvas, SKPaint mark) =>
        Polygon(canvas, mark, new(-100, -30), new(0, 0), new(100, -30), new(100, -12), new(0, 18), new(-100, -12));
}
