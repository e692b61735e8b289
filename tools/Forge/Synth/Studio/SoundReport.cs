namespace Forge.Synth;

/// <summary>What can be measured of a packed sound, and what is wrong with it.</summary>
/// <param name="Peak">Decibels below full scale.</param>
/// <param name="Offset">The mean of all samples: a speaker held out of its rest.</param>
/// <param name="Click">For a loop, the step at its seam against the largest step near it. Else its last sample against a faint one.</param>
sealed record SoundReport(double Seconds, double Lufs, double Peak, double Offset, double Click)
{
    const double LufsTolerance = 1, HighestPeak = -1, LargestOffset = 0.002, Faint = 0.01, LargestClick = 1.5;

    public static SoundReport Of(Mix mix) => new(
        mix.Seconds,
        Loudness.Of(mix),
        20 * Math.Log10(mix.Channels.Max(channel => Math.Max(channel.Max(), -channel.Min()))),
        mix.Channels.Max(channel => Math.Abs(channel.Average())),
        mix.Channels.Max(channel => mix.Loops ? Seam(channel) : Math.Abs(channel[^1]) / Faint));

    static double Seam(float[] channel)
    {
        const int Near = 400;
        static double LargestStep(float[] samples) => samples.Zip(samples.Skip(1), (first, second) => Math.Abs(first - second)).Max();
        return Math.Abs(channel[0] - channel[^1]) / Math.Max(Faint, Math.Max(LargestStep(channel[..Near]), LargestStep(channel[^Near..])));
    }

    public IEnumerable<string> Faults(double wantedLufs)
    {
        // Negated, so that a loudness of NaN fails too.
        if (!(Math.Abs(Lufs - wantedLufs) <= LufsTolerance)) yield return $"is {Lufs:0.0} LUFS loud and should be {wantedLufs}";
        if (Peak > HighestPeak) yield return $"peaks at {Peak:0.0} dB, above {HighestPeak}";
        if (Offset > LargestOffset) yield return $"has a constant part of {Offset:0.0000}";
        if (Click > LargestClick) yield return "clicks where it ends or repeats";
    }
}
