using SkiaSharp;

namespace Forge.Plays;

/// <summary>Draws plans as a coach would on a board: who stands where, who runs where, and where the player decides.</summary>
static class PlayDrawing
{
    const int Across = 4, CellWidth = 420, CellHeight = 560, Margin = 14, Title = 62;
    /// <summary>The half of the pitch that matters, in metres.</summary>
    const float Behind = 12, ShownLength = 62, Scale = 6.6f;

    static readonly SKColor grass = new(46, 110, 60), chalk = new(255, 255, 255, 150), attack = new(255, 196, 66), defence = new(92, 150, 255), run = new(255, 226, 150);
    static readonly SKFont text = new(SKTypeface.Default, 13), small = new(SKTypeface.Default, 11), head = new(SKTypeface.Default, 17);

    public static byte[] Draw(List<PlayPlan> plans)
    {
        var rows = (plans.Count + Across - 1) / Across;
        using var picture = new SKBitmap(Math.Min(plans.Count, Across) * CellWidth, rows * CellHeight);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(new(22, 26, 34));
        foreach (var (i, plan) in plans.Index())
        {
            canvas.Save();
            canvas.Translate(i % Across * CellWidth, i / Across * CellHeight);
            DrawPlan(canvas, plan);
            canvas.Restore();
        }
        using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
        return data.ToArray();
    }

    static void DrawPlan(SKCanvas canvas, PlayPlan plan)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawText($"{plan.Name}   {(plan.Difficulty > 0 ? plan.Difficulty : "")}", Margin, 22, SKTextAlign.Left, head, paint);
        paint.Color = new(190, 198, 210);
        foreach (var (i, line) in Wrap(plan.Idea).Take(2).Index()) canvas.DrawText(line, Margin, 39 + i * 14, SKTextAlign.Left, small, paint);
        DrawPitch(canvas, paint);
        foreach (var point in plan.Points) DrawPoint(canvas, paint, plan, point);
        foreach (var lead in plan.Leads) DrawBox(canvas, paint, lead.Place, lead.Size, new(200, 120, 255));
        foreach (var one in plan.Defence) DrawFootballer(canvas, paint, plan, one, defence);
        foreach (var one in plan.Attack) DrawFootballer(canvas, paint, plan, one, attack);
        if (plan.LooseBall is { } ball) Fill(canvas, paint, ball, 4, SKColors.White);
    }

    static void DrawPitch(SKCanvas canvas, SKPaint paint)
    {
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, grass);
        canvas.DrawRect(Box(new(0, PlayPlan.GoalLine + 3 - ShownLength / 2), new(PlayPlan.HalfWidth * 2, ShownLength)), paint);
        (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Stroke, chalk, 1.2f);
        canvas.DrawLine(At(new(-PlayPlan.HalfWidth, 0)), At(new(PlayPlan.HalfWidth, 0)), paint);
        canvas.DrawLine(At(new(-PlayPlan.HalfWidth, PlayPlan.GoalLine)), At(new(PlayPlan.HalfWidth, PlayPlan.GoalLine)), paint);
        canvas.DrawRect(Box(new(0, 36.75f), new(40.3f, 16.5f)), paint);
        canvas.DrawRect(Box(new(0, 42.25f), new(18.3f, 5.5f)), paint);
        canvas.DrawRect(Box(new(0, 46), new(7.3f, 2)), paint);
    }

    static void DrawPoint(SKCanvas canvas, SKPaint paint, PlayPlan plan, PlannedPoint point)
    {
        DrawBox(canvas, paint, point.Place, point.Size, point.CanShoot ? point.CanPass ? new(255, 150, 60) : new(255, 84, 84) : SKColors.White);
        foreach (var gift in point.Gifts) DrawBox(canvas, paint, (gift.From + gift.To) / 2, Vector2.Abs(gift.From - gift.To), plan.Attack.Exists(one => one.Name == gift.Receiver) ? attack : defence);
        if (point.Looks is { } looks) Arrow(canvas, paint, point.Place, looks, new(255, 255, 255, 90), dashed: true);
        if (point.Aim is { } aim) Arrow(canvas, paint, point.Place, new(aim.X, aim.Z), new(255, 255, 255, 200), dashed: false);
        foreach (var one in point.Runs) if (plan.Find(one.Runner) is { } runner) Arrow(canvas, paint, runner.Place, one.To, run, dashed: false);
    }

    static void DrawFootballer(SKCanvas canvas, SKPaint paint, PlayPlan plan, PlannedFootballer one, SKColor color)
    {
        
        if (one.Marks is { } name && plan.Find(name) is { } marked) Arrow(canvas, paint, one.Place, marked.Place, color.WithAlpha(110), dashed: true);
        Fill(canvas, paint, one.Place, 8, color);
        if (one.IsUser) { (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Stroke, SKColors.White, 2.4f); canvas.DrawCircle(At(one.Place), 11, paint); }
        if (one.Starts && plan.LooseBall is null) Fill(canvas, paint, one.Place + new Vector2(1.3f, 0.6f), 3.4f, SKColors.White);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, SKColors.White);
        canvas.DrawText(one.Name, At(one.Place).X - 8, At(one.Place).Y + 21, SKTextAlign.Left, text, paint);
    }

    static void Arrow(SKCanvas canvas, SKPaint paint, Vector2 from, Vector2 to, SKColor color, bool dashed)
    {
        using var dashes = dashed ? SKPathEffect.CreateDash([5, 4], 0) : null;
        (paint.Style, paint.Color, paint.StrokeWidth, paint.PathEffect) = (SKPaintStyle.Stroke, color, 1.6f, dashes);
        canvas.DrawLine(At(from), At(to), paint);
        paint.PathEffect = null;
        Fill(canvas, paint, to, 3, color);
    }

    static void DrawBox(SKCanvas canvas, SKPaint paint, Vector2 place, Vector2 size, SKColor color)
    {
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, color.WithAlpha((byte)(color.Alpha / 8)));
        canvas.DrawRect(Box(place, size), paint);
        (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Stroke, color, 1.4f);
        canvas.DrawRect(Box(place, size), paint);
    }

    static void Fill(SKCanvas canvas, SKPaint paint, Vector2 place, float radius, SKColor color)
    {
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, color);
        canvas.DrawCircle(At(place), radius, paint);
    }

    static SKPoint At(Vector2 place) => new(CellWidth / 2f + place.X * Scale, Title + (PlayPlan.GoalLine + 3 - place.Y) * Scale);
    static SKRect Box(Vector2 middle, Vector2 size) => new(At(middle - size / 2).X, At(middle + size / 2).Y, At(middle + size / 2).X, At(middle - size / 2).Y);

    static IEnumerable<string> Wrap(string idea)
    {
        var line = "";
        foreach (var word in idea.Split(' '))
        {
            if (small.MeasureText(line + word) > CellWidth - 2 * Margin) { yield return line; line = ""; }
            line += word + " ";
        }
        yield return line;
    }
}
