namespace Engine.Interface;

/// <summary>Cuts a part out of an area: from one side on, or like a clock's hand from the top.</summary>
static class Partly
{
    internal static void Clip(SKCanvas canvas, SKRect area, Grow grow, float amount)
    {
        if (grow == Grow.Round) ClipSlice(canvas, area, amount);
        else canvas.ClipRect(Side(area, grow, amount));
    }

    static void ClipSlice(SKCanvas canvas, SKRect area, float amount)
    {
        using var slice = new SKPathBuilder();
        var radius = area.Width + area.Height;
        var circle = SKRect.Create(area.MidX - radius, area.MidY - radius, 2 * radius, 2 * radius);
        slice.MoveTo(area.MidX, area.MidY);
        slice.ArcTo(circle, -90, 360 * amount, false);
        slice.Close();
        using var path = slice.Detach();
        canvas.ClipPath(path, antialias: true);
    }

    static SKRect Side(SKRect area, Grow grow, float amount) => grow switch
    {
        Grow.Left => new(area.Right - area.Width * amount, area.Top, area.Right, area.Bottom),
        Grow.Up => new(area.Left, area.Bottom - area.Height * amount, area.Right, area.Bottom),
        Grow.Down => new(area.Left, area.Top, area.Right, area.Top + area.Height * amount),
        _ => new(area.Left, area.Top, area.Left + area.Width * amount, area.Bottom),
    };
}
