/*
 * Renders a list of plans into one PNG, a grid of cells with up to four in a row. Draw owns the
 * bitmap, the canvas and the only paint, moves the canvas to each cell in turn and has one
 * instance per plan draw there, in pixels of its own cell. At and Box turn metres into those
 * pixels, so the other methods can work with places on the pitch.
 */
namespace Forge.Plays;

/// <summary>Draws a plan as a coach would on a board: who stands where, who runs where, and where the ball should go.</summary>
sealed class PlayDrawing(SKCanvas canvas, SKPaint paint, PlayPlan plan)
{
    // Pixels
    const int Across = 4, CellWidth = 420, CellHeight = 520, Margin = 14, Title = 62, LineHeight = 14, ManRadius = 7;
    /// <summary>
    /// The 68 metres shown take 448.8 pixels and end at 510.8 of a cell's 520, the title included;
    /// the 58 metres across take 382.8 of 420. A larger scale would run into the next cell.
    /// </summary>
    const float PixelsInMetre = 6.6f;
    /// <summary>Metres from behind the goal to a little beyond the halfway line.</summary>
    const float BehindGoal = 3, ShownLength = 68;

    static readonly SKColor night = new(22, 26, 34), grass = new(46, 110, 60), chalk = new(255, 255, 255, 150);
    static readonly SKColor attack = new(255, 196, 66), defence = new(92, 150, 255), shot = new(255, 84, 84), lead = new(200, 120, 255);
    static readonly SKFont small = new(SKTypeface.Default, 11), head = new(SKTypeface.Default, 17);

    public static byte[] Draw(List<PlayPlan> plans)
    {
        // Rounds up, so that a last row that is not full still gets its space: 5 plans make 2
        // rows.
        var rows = (plans.Count + Across - 1) / Across;
        using var picture = new SKBitmap(Math.Min(plans.Count, Across) * CellWidth, rows * CellHeight);
        using var canvas = new SKCanvas(picture);
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 1.4f };
        canvas.Clear(night);
        foreach (var (i, plan) in plans.Index())
        {
            // Sets the whole matrix rather than adding to it, so no cell inherits the shift of the
            // one before. Plan 5, counted from 0, goes to column 1 of row 1, at 420, 520.
            canvas.SetMatrix(SKMatrix.CreateTranslation(i % Across * CellWidth, i / Across * CellHeight));
            new PlayDrawing(canvas, paint, plan).DrawPlan();
        }
        using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
        return data.ToArray();
    }

    /// <summary>
    /// What is drawn later covers what came before: the pitch must precede all that stands on it,
    /// and the ball comes last, or its starter's circle would hide it.
    /// </summary>
    void DrawPlan()
    {
        // A difficulty of 0, which automatic plays have, prints as nothing.
        Write($"{plan.Name}   {plan.Difficulty:#}", new(Margin, 22), head);
        // There is room for two lines, at 39 and 53, before the grass begins at 62.
        foreach (var (i, line) in Wrap(plan.Idea).Index()) Write(line, new(Margin, 39 + i * LineHeight), small);
        DrawPitch();
        foreach (var point in plan.Points) DrawPoint(point);
        foreach (var box in plan.Leads) canvas.DrawRect(Box(box.Place, box.Size), Pen(lead));
        foreach (var one in plan.Everybody) DrawFootballer(one);
        canvas.DrawCircle(At(plan.BallAtStart), 3.5f, Brush(SKColors.White));
    }

    void DrawPitch()
    {
        // Reaches from 3 metres behind the goal line, at 48, down to -20, which is beyond the
        // halfway line at 0.
        var shown = Box(new(0, PlayPlan.GoalLine + BehindGoal - ShownLength / 2), new(PlayPlan.HalfWidth * 2, ShownLength));
        canvas.DrawRect(shown, Brush(grass));
        canvas.DrawRect(FromGoalLine(width: PlayPlan.HalfWidth * 2, depth: PlayPlan.GoalLine), Pen(chalk));
        canvas.DrawRect(FromGoalLine(width: 34, depth: 13.65f), Pen(chalk));
        canvas.DrawRect(FromGoalLine(width: 15.6f, depth: 4.7f), Pen(chalk));
        // The negative depth puts the goal behind its line, from 45 to 47.
        canvas.DrawRect(FromGoalLine(width: PlayPlan.HalfGoal * 2, depth: -2), Pen(chalk));
    }

    void DrawPoint(PlannedPoint point)
    {
        // A point that allows both a pass and a shot has the colour of a shot.
        canvas.DrawRect(Box(point.Place, point.Size), Pen(point.CanShoot ? shot : SKColors.White));
        foreach (var gift in point.Gifts)
            canvas.DrawRect(Box((gift.From + gift.To) / 2, gift.To - gift.From), Brush(ColorOf(plan.Find(gift.Receiver)).WithAlpha(40)));
        if (point.AimOnGrass is { } aim) DrawWay(point.Place, aim, SKColors.White);
        // Each run is drawn from where the runner stands at the start, even if an earlier run has
        // moved him. A name that is not in the plan draws nothing.
        foreach (var run in point.Runs)
            if (plan.Find(run.Runner) is { } runner) DrawWay(runner.Place, run.To, attack);
    }

    void DrawFootballer(PlannedFootballer one)
    {
        // Drawn before his own circle, which then covers the start of the line.
        if (one.Marks is { } name && plan.Find(name) is { } marked) DrawWay(one.Place, marked.Place, defence);
        canvas.DrawCircle(At(one.Place), ManRadius, Brush(ColorOf(one)));
        if (one.IsUser) canvas.DrawCircle(At(one.Place), ManRadius + 3, Pen(SKColors.White));
        if (!one.InWall) Write(one.Name, At(one.Place) + new SKPoint(-ManRadius, ManRadius + LineHeight), small);
    }

    /// <summary>
    /// The dot marks the end, and so tells the direction.
    /// </summary>
    void DrawWay(Vector2 from, Vector2 to, SKColor color)
    {
        canvas.DrawLine(At(from), At(to), Pen(color));
        canvas.DrawCircle(At(to), 2.5f, Brush(color));
    }

    void Write(string text, SKPoint at, SKFont font) => canvas.DrawText(text, at, SKTextAlign.Left, font, Brush(SKColors.White));

    SKPaint Pen(SKColor color) => Paint(color, SKPaintStyle.Stroke);
    SKPaint Brush(SKColor color) => Paint(color, SKPaintStyle.Fill);

    /// <summary>
    /// Changes and returns the one shared paint, so a result holds only until the next call of Pen
    /// or Brush. Use it at once and do not keep two of them.
    /// </summary>
    SKPaint Paint(SKColor color, SKPaintStyle style)
    {
        paint.Color = color;
        paint.Style = style;
        return paint;
    }

    static SKColor ColorOf(PlannedFootballer? one) => one is { IsAttacker: true } ? attack : defence;

    /// <summary>
    /// The goal is at the top, so y is turned over: the centre of the goal line, 0 and 45, lands at
    /// 210 and 81.8.
    /// </summary>
    static SKPoint At(Vector2 place) =>
        new(CellWidth / 2f + place.X * PixelsInMetre, Title + (PlayPlan.GoalLine + BehindGoal - place.Y) * PixelsInMetre);

    static SKRect FromGoalLine(float width, float depth) => Box(new(0, PlayPlan.GoalLine - depth / 2), new(width, depth));

    /// <summary>
    /// Turning y over makes the lower corner on the pitch the larger y in pixels, and a negative
    /// size swaps the corners again. Standardized puts them in order either way.
    /// </summary>
    static SKRect Box(Vector2 middle, Vector2 size)
    {
        var corner = At(middle - size / 2);
        var opposite = At(middle + size / 2);
        return new SKRect(corner.X, corner.Y, opposite.X, opposite.Y).Standardized;
    }

    static IEnumerable<string> Wrap(string idea)
    {
        var line = "";
        foreach (var word in idea.Split(' '))
        {
            // Measured with the font that DrawPlan writes the idea in; another font there would
            // break lines at the wrong width. The limit is 392 pixels.
            if (small.MeasureText(line + word) > CellWidth - 2 * Margin)
            {
                yield return line;
                line = "";
            }
            line += word + " ";
        }
        // The last line has not been returned by the loop. An empty idea gives one blank line.
        yield return line;
    }
}
