using static Game.Presentation.Art;

namespace Game.Presentation;

/// <summary>"hand": a white glove that points. Its fingertip is in the middle of the picture.</summary>
static class HandArt
{
    const string Outline = "M-8,2 Q-8,-7 0,-7 Q8,-7 8,2 L8,26 Q15,20 22,28 Q30,23 36,32 Q47,29 48,40 L48,62 Q48,74 41,84 L41,92 L3,92 " +
        "L3,84 Q-8,74 -24,52 Q-29,44 -22,41 Q-16,39 -8,51 Z";
    const string Folds = "M8,26 L8,42 M22,28 L22,43 M36,32 L36,45 M3,83 L41,83";
    const float Tilt = -22;

    static readonly SKColor ink = new(10, 13, 38);

    [Paints("hand")]
    internal static void Paint(SKCanvas canvas, SKRect area, Motif motif)
    {
        Fit(canvas, area);
        canvas.Scale(0.9f);
        canvas.RotateDegrees(Tilt);
        using var shape = SKPath.ParseSvgPathData(Outline);
        using var folds = SKPath.ParseSvgPathData(Folds);
        using var shadow = Plain(ink.WithAlpha(150), blur: 4);
        using var glove = Blending(new(0, 0), new(40, 92), [SKColors.White, new(205, 214, 245)]);
        using var line = new SKPaint { Color = ink, IsAntialias = true, IsStroke = true, StrokeWidth = 3, StrokeCap = SKStrokeCap.Round };
        canvas.DrawPath(shape, shadow);
        canvas.DrawPath(shape, glove);
        canvas.DrawPath(shape, line);
        canvas.DrawPath(folds, line);
    }
}
