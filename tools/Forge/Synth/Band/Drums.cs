/*
 * Makes the drum strokes of a band from noise, thumps and struck modes, each as a finished wave.
 * The seed reaches only the noise or burst in a stroke, so variants differ in their hiss or click
 * while the pitched body stays the same. Part.Beats makes a few variants of a drum up front and
 * picks among them for each stroke.
 */
namespace Forge.Synth;

/// <summary>One stroke. No two seeds sound quite alike.</summary>
delegate float[] Drum(int seed);

static class Drums
{
    /// <summary>
    /// The click is added after the drive, which therefore works on the thump alone.
    /// </summary>
    public static float[] Kick(int seed) => Wave.Thump(52, 130, 0.022, 0.38).Driven(1.6f).Plus(Wave.Burst(2800, 0.012, seed), 0.18);

    /// <summary>
    /// The filters come before the two struck tones: at 190 and 335 Hz these lie below the
    /// high-pass at 900 and would be mostly lost behind it.
    /// </summary>
    public static float[] Snare(int seed) => Wave.Noise(0.24, seed)
        .Shaped(Envelope.Hit(0.001, 0.24))
        .Filtered(Filter.HighPass(900), Filter.LowPass(7500))
        .Plus(Wave.Struck((190, 0.13, 0.8), (335, 0.09, 0.45)));

    /// <summary>A few hands, a hundredth of a second apart.</summary>
    public static float[] Clap(int seed) => Wave.Noise(0.22, seed)
        .Shaped(time => time < 0.03 ? Math.Exp(-(time % 0.01) / 0.003) : Math.Exp(-(time - 0.03) / 0.028))
        .Filtered(Filter.Band(1400, 1.1));

    public static float[] Brush(int seed) => Wave.Noise(0.3, seed).Shaped(Envelope.Hit(0.012, 0.28)).Filtered(Filter.Band(3800, 0.6));
    public static float[] Shaker(int seed) => Wave.Noise(0.1, seed).Shaped(Envelope.Hit(0.014, 0.08)).Filtered(Filter.Band(7000, 1.6));
    public static float[] Woodblock(int seed) => Wave.Struck((1175, 0.06, 1), (1890, 0.035, 0.5)).Plus(Wave.Burst(3000, 0.006, seed), 0.3);
    public static float[] Conga(int seed) => Wave.Thump(220, 40, 0.015, 0.22).Plus(Wave.Burst(1500, 0.02, seed), 0.25);
    public static float[] Tom(int seed) => Wave.Thump(110, 70, 0.04, 0.45).Plus(Wave.Burst(900, 0.04, seed), 0.25);
    /// <summary>
    /// The modes lie at about 1, 1.5, 2 and 2.5 times the lowest, and the higher ones are weaker
    /// and fade sooner.
    /// </summary>
    public static float[] Timpani(int seed) =>
        Wave.Struck((73.4, 1.6, 1), (110, 1.2, 0.6), (146, 0.9, 0.4), (180, 0.6, 0.2)).Plus(Wave.Burst(300, 0.06, seed), 0.4);

    public static float[] Hat(int seed) => Metal(0.06, 7000, seed);
    public static float[] OpenHat(int seed) => Metal(0.35, 6500, seed);
    public static float[] Ride(int seed) => Metal(0.9, 5500, seed);
    public static float[] Crash(int seed) => Metal(2.4, 3200, seed);

    /// <summary>A cymbal: many modes that keep no harmony, in a hiss.</summary>
    static float[] Metal(double fade, float lowest, int seed)
    {
        const int Modes = 24;
        // Seeded by the lowest pitch and not by the seed, so all variants of one cymbal ring with
        // the same modes.
        var cymbal = new DiceCup((int)lowest);
        (double, double, double) Mode(int _) => (cymbal.Between(lowest, 12000), fade * cymbal.Between(0.5f, 1), 0.06);
        // For the closed hat, 24 modes between 7000 and 12000 Hz, each fading in 0.03 to 0.06
        // seconds.
        var ring = Wave.Struck([.. Enumerable.Range(0, Modes).Select(Mode)]);
        return Wave.Noise(fade, seed).Shaped(Envelope.Hit(0.001, fade)).Plus(ring).Filtered(Filter.HighPass(lowest), Filter.LowPass(11500));
    }
}
