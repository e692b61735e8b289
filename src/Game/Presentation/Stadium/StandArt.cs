namespace Game.Presentation;

/// <summary>What repeats on the stands: a seat, a step, a lamp, and the windows of the boxes.</summary>
public static class StandArt
{
    public const int BoxesInPicture = 4;
    const int Tile = 32, BoxWidth = 128, BoxHeight = 104;

    static readonly SKColor night = new(16, 18, 40);

    public static Texture Seats { get; } = Repeating(Tile, Tile, PaintSeat);
    public static Texture Steps { get; } = Repeating(Tile, Tile, PaintStep);
    public static Texture Lamps { get; } = Repeating(Tile, Tile, PaintLamp);
    public static Texture Boxes { get; } = Repeating(BoxWidth * BoxesInPicture, BoxHeight, PaintBoxes);

    static PaintedTexture Repeating(int width, int height, Action<SKCanvas> paint) => new(width, height, paint) { Edge = Edge.Repeat };

    /// <summary>White where it takes the home team's colour.</summary>
    static void PaintSeat(SKCanvas canvas)
    {
        canvas.Clear(new(48, 52, 78));
        using var back = Art.Plain(new(215, 215, 215));
        using var cushion = Art.Plain(new(130, 130, 140));
        canvas.DrawRoundRect(4, 3, 24, 14, 5, 5, back);
        canvas.DrawRoundRect(4, 15, 24, 7, 3, 3, cushion);
    }

    static void PaintStep(SKCanvas canvas)
    {
        canvas.Clear(new(104, 108, 136));
        using var riser = Art.Plain(new(56, 60, 88));
        using var nosing = Art.Plain(new(196, 172, 110));
        canvas.DrawRect(0, 16, Tile, 16, riser);
        canvas.DrawRect(0, 12, Tile, 4, nosing);
    }

    static void PaintLamp(SKCanvas canvas)
    {
        canvas.Clear(new(110, 122, 165));
        using var bulb = Art.Plain(SKColors.White);
        canvas.DrawCircle(Tile / 2, Tile / 2, 13, bulb);
    }

    static void PaintBoxes(SKCanvas canvas)
    {
        var scatter = new Scatter(9);
        canvas.Clear(night);
        for (var box = 0; box < BoxesInPicture; box++)
        {
            var window = SKRect.Create(box * BoxWidth + 5, 14, BoxWidth - 10, 62);
            SKColor[] light = box == 2 ? [new(120, 134, 190), new(44, 52, 100)] : [new(226, 168, 112), new(104, 66, 62)];
            Art.Blend(canvas, window, new(0, window.Top), new(0, window.Bottom), light);
            for (var guest = 0; guest < 4; guest++)
                PaintGuest(canvas, window.Left + 8 + guest * 27 + scatter.Next(20), 38 + scatter.Next(7));
            using var mullion = Art.Plain(night);
            canvas.DrawRect(window.MidX - 1, window.Top, 2, window.Height, mullion);
            canvas.DrawRect(window.Left, window.Bottom, window.Width, BoxHeight, mullion);
        }
    }

    /// <summary>Seen against the light.</summary>
    static void PaintGuest(SKCanvas canvas, float x, float headY)
    {
        using var dark = Art.Plain(new(44, 32, 52));
        canvas.DrawCircle(x, headY, 4.6f, dark);
        canvas.DrawRoundRect(x - 8, headY + 5, 16, 44, 6, 6, dark);
    }
}
