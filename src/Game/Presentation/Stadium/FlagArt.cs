/*
 * Paints small black and white pictures, four for flags and one with a triangle, each by handing a
 * pattern to Flag. Flag clears the canvas to black and lends the pattern a white paint made anew
 * for each painting, so a pattern draws only the second colour and may change the paint.
 */
namespace Game.Presentation;

/// <summary>The patterns of flags and banners. Black stands for a club's first colour, white for its second.</summary>
public static class FlagArt
{
    const int Width = 192, Height = 128;

    public static IReadOnlyList<Texture> All { get; } = [Flag(Star), Flag(Bars), Flag(Checks), Flag(Cross)];
    /// <summary>For the corners of the pitch.</summary>
    public static Texture Pennant { get; } = Flag((canvas, second) => Art.Polygon(canvas, second, new(0, Height), new(Width, 0), new(Width, Height)));

    static PaintedTexture Flag(Action<SKCanvas, SKPaint> pattern) => new(Width, Height, canvas =>
    {
        canvas.Clear(SKColors.Black);
        using var second = Art.Plain(SKColors.White);
        pattern(canvas, second);
    });

    static void Star(SKCanvas canvas, SKPaint second)
    {
        canvas.DrawRect(0, 8, Width, 9, second);
        canvas.DrawRect(0, Height - 17, Width, 9, second);
        Art.Polygon(canvas, second, [.. Enumerable.Range(0, 10).Select(StarPoint)]);

        // Even points lie 40 from the middle and odd ones 17. Point 0 is the top tip at (96, 27),
        // point 5 the notch at (96, 84).
        static SKPoint StarPoint(int point)
        {
            var (sin, cos) = float.SinCosPi(point / 5f);
            var radius = point % 2 == 0 ? 40 : 17;
            return new(Width / 2 + sin * radius, Height / 2 + 3 - cos * radius);
        }
    }

    static void Bars(SKCanvas canvas, SKPaint second) => canvas.DrawRect(0, Height / 3f, Width, Height / 3f, second);

    static void Checks(SKCanvas canvas, SKPaint second)
    {
        const int Columns = 4, Rows = 3;
        // Whole-number division makes a row 42 high, while rows begin at 0, 42 and 85. The extra 1
        // closes the gap before the third row.
        for (var row = 0; row < Rows; row++)
            for (var column = row % 2; column < Columns; column += 2)
                canvas.DrawRect(column * Width / Columns, row * Height / Rows, Width / Columns, Height / Rows + 1, second);
    }

    static void Cross(SKCanvas canvas, SKPaint second)
    {
        second.StrokeWidth = 24;
        canvas.DrawLine(0, 0, Width, Height, second);
        canvas.DrawLine(0, Height, Width, 0, second);
    }
}
