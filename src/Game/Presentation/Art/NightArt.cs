using static Game.Presentation.Art;

namespace Game.Presentation;

/// <summary>"night violet blue": quiet ground for pages full of facts, with two far lights.</summary>
static class NightArt
{
    const int Rays = 6;

    [Paints("night")]
    internal static void Paint(SKCanvas canvas, SKRect area, Motif motif)
    {
        canvas.ClipRect(area);
        Blend(canvas, area, new(0, 0), new(0, area.Height), [new(30, 26, 84), new(16, 20, 60), new(9, 11, 34)], [0, 0.4f, 1]);
        var rayEnd = area.Height * 0.6f;
        using (var ray = Blending(new(0, 0), new(0, rayEnd), [new(255, 255, 255, 20), new(255, 255, 255, 0)]))
            for (var i = -Rays; i <= Rays; i++)
            {
                var foot = area.MidX + i * 560;
                Polygon(canvas, ray, new(area.MidX + i * 20, -260), new(foot - 110, rayEnd), new(foot + 110, rayEnd));
            }
        Glow(canvas, area.MidX, 120, 900, motif.Color(0, "violet").WithAlpha(84));
        Glow(canvas, area.Width * 0.95f, area.Height, 900, motif.Color(1, "blue").WithAlpha(60));
    }
}
