namespace Game.Match.Ball;

/// <summary>Paints the people on the stands and the boards round the pitch. Both stay dark: the eye belongs to goal and ball.</summary>
public static class StadiumPaint
{
    const int BoardWidth = 512, BoardHeight = 128, SeatsInRow = 64, Rows = 16, SeatWidth = 16, RowHeight = 32;

    static readonly (string Name, SKColor Color)[] boards = [("NORTHWIND", new(20, 32, 88)), ("PULSE RADIO", new(132, 38, 54)), ("VERDE TEA", new(12, 78, 80)), ("OAK & SONS", new(104, 70, 32))];
    static readonly SKColor[] shirts = [new(104, 38, 54), new(78, 78, 100), new(26, 32, 66), new(46, 50, 82), new(92, 62, 58)], skins = [new(126, 96, 92), new(78, 56, 58)];

    /// <summary>Gives the shared materials their pictures.</summary>
    public static void Dress()
    {
        Material.Find("Boards").Set("_MainTex", new PaintedTexture(BoardWidth * boards.Length, BoardHeight, PaintBoards) { Edge = Edge.Repeat });
        Material.Find("Crowd").Set("_MainTex", new PaintedTexture(SeatsInRow * SeatWidth, Rows * RowHeight, PaintCrowd) { Edge = Edge.Repeat });
    }

    static void PaintBoards(SKCanvas canvas)
    {
        foreach (var (name, color) in boards)
        {
            using var plate = new SKPaint { Color = color };
            using var ink = new SKPaint { Color = new(232, 234, 248, 190), IsAntialias = true };
            canvas.DrawRect(0, 0, BoardWidth, BoardHeight, plate);
            canvas.DrawText(name, BoardWidth / 2, 88, SKTextAlign.Center, TextBlock.FontOf(66, "Bold"), ink);
            canvas.Translate(BoardWidth, 0);
        }
    }

    static void PaintCrowd(SKCanvas canvas)
    {
        var scatter = new Scatter(3);
        canvas.Clear(new(13, 14, 32));
        for (var seat = 0; seat < SeatsInRow * Rows; seat++)
        {
            var (x, y) = (seat % SeatsInRow * SeatWidth + 6 + scatter.Next(5), seat / SeatsInRow * RowHeight + scatter.Next(6));
            using var shirt = new SKPaint { Color = shirts[scatter.Next(shirts.Length)], IsAntialias = true };
            using var skin = new SKPaint { Color = skins[scatter.Next(skins.Length)], IsAntialias = true };
            canvas.DrawRoundRect(x - 7, y + 11, 14, 24, 5, 5, shirt);
            canvas.DrawCircle(x, y + 7, 4.6f, skin);
        }
    }
}
