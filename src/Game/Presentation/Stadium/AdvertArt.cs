namespace Game.Presentation;

/// <summary>
/// The game's own three adverts, each a small film of twelve frames. They need no translation.
/// Every frame shows the whole name: time may stop for a swipe at any of them.
/// </summary>
static class AdvertArt
{
    const int Frames = 12;

    static readonly SKColor coral = new(255, 112, 88), gold = new(255, 204, 96), mint = new(140, 240, 210), night = new(16, 20, 60);

    public static Texture FollowPhoto { get; } = BoardStrip.Of(Frames, PaintPhoto);
    public static Texture FollowSocial { get; } = BoardStrip.Of(Frames, PaintSocial);
    public static Texture OwnBoard { get; } = BoardStrip.Of(Frames, PaintOwn);

    /// <summary>A flash lights the board and fades by the sixth frame, which is held. Then hearts grow at its ends.</summary>
    static void PaintPhoto(SKCanvas canvas, int frame)
    {
        const int Held = 5;
        BoardStrip.Fill(canvas, new(40, 30, 104), new(104, 40, 120), new(40, 30, 104));
        if (frame is > 0 and < Held) Art.Glow(canvas, BoardStrip.Width / 4, BoardStrip.Height / 2, (Held - frame) * 110, gold);
        BoardStrip.Logo(canvas, "Camera", "@touchline", gold, SKColors.White);
        Flank(canvas, "Heart", coral, size: Math.Max(0, frame - Held) * 13);
    }

    /// <summary>A ring spreads from the middle, and people gather at both ends.</summary>
    static void PaintSocial(SKCanvas canvas, int frame)
    {
        BoardStrip.Fill(canvas, new(10, 50, 92), new(16, 96, 140), new(10, 50, 92));
        using var ring = new SKPaint { Color = mint.WithAlpha(70), IsStroke = true, StrokeWidth = 70, IsAntialias = true };
        if (frame > 0) canvas.DrawCircle(BoardStrip.Width / 2, BoardStrip.Height / 2, frame * 48, ring);
        BoardStrip.Logo(canvas, "Forum", "#touchline", mint, SKColors.White);
        Flank(canvas, "AccountGroup", SKColors.White.WithAlpha(150), size: frame * 7);
    }

    /// <summary>Stars grow until the fifth frame, which is held. Then a stripe runs through behind the name.</summary>
    static void PaintOwn(SKCanvas canvas, int frame)
    {
        const int Held = 4, StripeWidth = 150, Lean = 50, Bottom = BoardStrip.Height;
        BoardStrip.Fill(canvas, night, new(36, 44, 112), night);
        var right = (frame - Held) * (BoardStrip.Width + StripeWidth + Lean) / (Frames - 1f - Held);
        var left = right - StripeWidth;
        using var stripe = Art.Plain(coral);
        Art.Polygon(canvas, stripe, new(left, 0), new(right, 0), new(right - Lean, Bottom), new(left - Lean, Bottom));
        BoardStrip.Logo(canvas, "Soccer", "TOUCHLINE", coral, SKColors.White);
        Flank(canvas, "Star", gold, size: Math.Min(frame, Held) * 18);
    }

    /// <summary>The same sign at both ends of the board.</summary>
    static void Flank(SKCanvas canvas, string sign, SKColor color, float size)
    {
        const float FromEnd = 84;
        foreach (var x in (ReadOnlySpan<float>)[FromEnd, BoardStrip.Width - FromEnd])
            BoardStrip.Sign(canvas, sign, SKRect.Create(x - size / 2, (BoardStrip.Height - size) / 2, size, size), color);
    }
}
