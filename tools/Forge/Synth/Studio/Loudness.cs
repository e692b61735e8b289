namespace Forge.Synth;

/// <summary>Loudness as broadcasters measure it (ITU-R BS.1770), in LUFS, and the way to a wanted loudness.</summary>
static class Loudness
{
    /// <summary>Anything longer is heard as a background, not as an event.</summary>
    const double LongestEventSeconds = 15;

    /// <summary>Leaves room for what packing adds.</summary>
    static readonly Limiter limiter = new(Knee: 0.5f, Ceiling: 0.8f);
    static readonly Filter head = Filter.Treble(1500, 4), noRumble = Filter.HighPass(38, 0.5);

    /// <summary>A background by its mean, an event by its loudest moment.</summary>
    public static double Of(Mix mix) => mix.Loops || mix.Seconds > LongestEventSeconds ? Overall(mix) : Lufs(Moments(mix).Max());

    /// <summary>The mean without the pauses: moments ten decibels below it do not count.</summary>
    public static double Overall(Mix mix)
    {
        var moments = Moments(mix);
        var silence = moments.Max() / 100_000;
        var gate = moments.Where(power => power > silence).Average() / 10;
        return Lufs(moments.Where(power => power > gate).Average());
    }

    /// <summary>The power that the ear feels in every stretch of 0.4 seconds, a tenth of a second apart.</summary>
    static double[] Moments(Mix mix)
    {
        const int Tenth = Wave.Rate / 10, TenthsInMoment = 4;
        var tenths = new double[mix.Left.Length / Tenth + TenthsInMoment];
        foreach (var channel in mix.Channels)
        {
            Filter.Run first = new(), second = new();
            for (var i = 0; i < channel.Length; i++)
            {
                var heard = second.Next(first.Next(channel[i], head), noRumble);
                tenths[i / Tenth] += heard * heard;
            }
        }
        var starts = Enumerable.Range(0, tenths.Length - TenthsInMoment + 1);
        return [.. starts.Select(start => tenths[start..(start + TenthsInMoment)].Average() / Tenth)];
    }

    static double Lufs(double power) => -0.691 + 10 * Math.Log10(power);

    /// <summary>Rounding the peaks takes some loudness away, so sharp sounds need a few rounds.</summary>
    public static Mix Levelled(this Mix mix, double lufs)
    {
        const int Rounds = 5;
        const double CloseEnough = 0.3;
        mix.Filtered(Filter.HighPass(30));
        var missing = lufs - Of(mix);
        for (var round = 0; round < Rounds && (round == 0 || Math.Abs(missing) > CloseEnough); round++)
        {
            var gain = (float)Wave.Gain(missing);
            foreach (var channel in mix.Channels)
                foreach (ref var sample in channel.AsSpan()) sample = limiter.Limit(sample * gain);
            missing = lufs - Of(mix);
        }
        return mix;
    }
}
