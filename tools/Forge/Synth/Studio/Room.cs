namespace Forge.Synth;

/// <summary>Where a sound is heard: how far its walls are apart, how long its echoes last, and above which pitch they die sooner.</summary>
sealed record Room(double Size, double Seconds, double Tone)
{
    public static readonly Room
        Small = new(0.4, 0.5, 6000),
        Hall = new(1, 1.7, 4500),
        Tunnel = new(0.7, 2.6, 2200),
        Stadium = new(2.6, 2.3, 4500);
}
