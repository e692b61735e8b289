namespace Game.Presentation;

/// <summary>The game's own three adverts, each a small film of twelve frames. They need no translation.</summary>
static class AdvertArt
{
    const int Frames = 12;

    static readonly SKColor coral = new(255, 112, 88), gold = new(255, 204, 96), night = new(16, 20, 60);

    public static Texture FollowPhoto { get; } = BoardStrip.Of(Frames, PaintPhoto);
    public static Texture FollowSocial { get; } = BoardStrip.Of(Frames, PaintSocial);
    public static Texture OwnBoard { get; } = BoardStrip.Of(Frames, PaintOwn);

    /// <summary>The name is typed until the sixth frame, which is held. Then hearts gather around it.</summary>
    static void PaintPhoto(SKCanvas canvas, int frame)
    {
        const int Typed = 5;
        BoardStrip.Fill(canvas, new(40, 30, 104), new(104, 40, 120), new(40, 30, 104));
        BoardStrip.Logo(canvas, "Camera", "@touchline", gold, SKColors.White, letters: frame * 2);
        Flank(canvas, "Heart", coral, size: Math.Max(0, frame - Typed) * 13);
    }

    static void PaintSocial(SKCanvas canvas, int frame)
    {
        BoardStrip.Fill(canvas, new(10, 50, 92), new(16, 96, 140), new(10, 50, 92));
        BoardStrip.Logo(canvas, "Forum", "#touchline", new(140, 240, 210), SKColors.White, letters: frame);
        Flank(canvas, "AccountGroup", SKColors.White.WithAlpha(150), size: frame * 7);
    }

    /// <summary>The name is there by the fifth frame, which is held. Then a stripe of light runs through behind it.</summary>
    static void PaintOwn(SKCanvas canvas, int frame)
    {
        const int Typed = 4, StripeWidth = 150, StripeLean = 50;
        BoardStrip.Fill(canvas, night, new(36, 44, 112), night);
        var reach = BoardStrip.Width + StripeWidth + StripeLean;
        var right = (frame - Typed) * reach / (Frames - 1f - Typed);
        var left = right - StripeWidth;
        using var stripe = Art.Plain(coral);
        Art.Polygon(canvas, stripe, new(left, 0), new(right, 0), new(right - StripeLean, BoardStrip.Height), new(left - StripeLean, BoardStrip.Height));
        BoardStrip.Logo(canvas, "Soccer", "TOUCHLINE", coral, SKColors.White, letters: frame * 2 + 1);
        if (frame == Frames - 1) Flank(canvas, "Star", gold, size: 72);
    }

    /// <summary>The same sign at both ends of the board.</summary>
    static void Flank(SKCanvas canvas, string sign, SKColor color, float size)
    {
        const float FromEnd = 84;
        foreach (var x in (ReadOnlySpan<float>)[FromEnd, BoardStrip.Width - FromEnd])
            BoardStrip.Sign(canvas, sign, SKRect.Create(x - size / 2, (BoardStrip.Height - size) / 2, size, size), color);
    }
}
