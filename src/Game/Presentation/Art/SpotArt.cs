using static Game.Presentation.Art;

namespace Game.Presentation;

/// <summary>"spot purple mint": the ground of a sponsor's advert in its two colours, with slanting bands and a screen of dots.</summary>
static class SpotArt
{
    const float Lean = 0.32f, DotGap = 54, LargestDot = 17;

    [Paints("spot")]
    internal static void Paint(SKCanvas canvas, SKRect area, Motif motif)
    {
        var (ground, light) = (motif.Color(0, "purple"), motif.Color(1, "mint"));
        var dark = new SKColor((byte)(ground.Red / 5 + 6), (byte)(ground.Green / 5 + 6), (byte)(ground.Blue / 4 + 24));
        Blend(canvas, area, new(0, 0), new(0, area.Height), [dark, ground, dark], [0, 0.38f, 1]);
        Band(canvas, area, top: 0.8f, thickness: 150, light.WithAlpha(46));
        Band(canvas, area, top: 0.9f, thickness: 36, light.WithAlpha(170));
        Band(canvas, area, top: 0.93f, thickness: area.Height, dark.WithAlpha(150));
        Dots(canvas, area, new(area.Width, 0), light.WithAlpha(56));
        Dots(canvas, area, new(0, area.Height), light.WithAlpha(40));
    }

    static void Band(SKCanvas canvas, SKRect area, float top, float thickness, SKColor color)
    {
        var rise = Math.Min(area.Width, area.Height / 2) * Lean;
        var (left, right) = (area.Height * top + rise / 2, area.Height * top - rise / 2);
        using var paint = Plain(color);
        Polygon(canvas, paint, new(0, left), new(area.Width, right), new(area.Width, right + thickness), new(0, left + thickness));
    }

    /// <summary>They shrink away from a corner.</summary>
    static void Dots(SKCanvas canvas, SKRect area, SKPoint corner, SKColor color)
    {
        var reach = Math.Max(area.Width, area.Height) * 0.4f;
        using var paint = Plain(color);
        for (var row = 0; row * DotGap < area.Height + DotGap; row++)
            for (var x = row % 2 * DotGap / 2; x < area.Width + DotGap; x += DotGap)
            {
                var place = new SKPoint(x, row * DotGap);
                if (LargestDot * (1 - SKPoint.Distance(place, corner) / reach) is > 1 and var size) canvas.DrawCircle(place, size, paint);
            }
    }
}
