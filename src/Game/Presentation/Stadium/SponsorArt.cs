namespace Game.Presentation;

/// <summary>The sponsors whose names roll over the boards. Their plates are dark, so that ball and goal stand out before them.</summary>
static class SponsorArt
{
    sealed record Sponsor(string Name, string Sign, SKColor Plate, SKColor SignColor);

    static readonly SKColor ink = new(236, 240, 252);

    /// <summary>Their number is also the _Frames of "Sponsors" in content/materials.xml, or the boards show halves of names.</summary>
    static readonly Sponsor[] sponsors =
    [
        new("AERIVO", "Airplane", new(18, 74, 150), new(130, 214, 255)),
        new("Brumble Tea", "Leaf", new(10, 88, 78), new(170, 236, 130)),
        new("ZAPPORA", "LightningBolt", new(30, 28, 44), new(255, 214, 64)),
        new("Pulsewick FM", "Waveform", new(140, 28, 66), new(255, 176, 150)),
        new("KORVALT", "ShieldStar", new(22, 36, 96), new(255, 196, 96)),
        new("Oakum & Sons", "Anchor", new(128, 66, 22), new(255, 220, 160)),
        new("fizzolo", "FruitCitrus", new(84, 40, 140), new(196, 255, 110)),
        new("TREDMARA", "Tire", new(14, 82, 108), new(255, 150, 100)),
    ];

    public static Texture Strip { get; } = BoardStrip.Of(sponsors.Length, (canvas, frame) => Paint(canvas, sponsors[frame]));

    static void Paint(SKCanvas canvas, Sponsor sponsor)
    {
        var edge = new SKColor((byte)(sponsor.Plate.Red / 2), (byte)(sponsor.Plate.Green / 2), (byte)(sponsor.Plate.Blue / 2));
        BoardStrip.Fill(canvas, edge, sponsor.Plate, sponsor.Plate, sponsor.Plate, edge);
        BoardStrip.Logo(canvas, sponsor.Sign, sponsor.Name, sponsor.SignColor, ink);
    }
}
