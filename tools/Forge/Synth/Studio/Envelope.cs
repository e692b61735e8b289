namespace Forge.Synth;

/// <summary>How a level or a pitch goes with time.</summary>
static class Envelope
{
    /// <summary>A quick rise, then a fall by 60 decibels in the seconds of the fade.</summary>
    public static Func<double, double> Hit(double rise, double fade) =>
        time => Math.Min(1, time / rise) * Math.Pow(0.001, Math.Max(0, time - rise) / fade);

    /// <summary>A note that is held for some seconds and then let go.</summary>
    public static Func<double, double> Held(double rise, double seconds, double release) =>
        time => Smooth(time / rise) * Smooth(1 - (time - seconds) / release);

    /// <summary>Through points in the order of their times, rounded between them, and level before the first and after the last.</summary>
    public static Func<double, double> Through(params (double Time, double Value)[] points) => time =>
    {
        if (time <= points[0].Time) return points[0].Value;
        for (var next = 1; next < points.Length; next++)
        {
            var from = points[next - 1];
            var to = points[next];
            if (time < to.Time) return double.Lerp(from.Value, to.Value, Smooth((time - from.Time) / (to.Time - from.Time)));
        }
        return points[^1].Value;
    };

    /// <summary>Wanders around 1 by up to the depth, without a pattern that the ear could learn, and ends where it began.</summary>
    public static Func<double, double> Drift(double seconds, double secondsApart, float depth, int seed)
    {
        var dice = new DiceCup(seed);
        List<(double, double)> points = [(0, 1)];
        for (var time = secondsApart; time < seconds - secondsApart / 2; time += secondsApart * dice.Between(0.5f, 1.5f))
            points.Add((time, 1 + dice.Between(-depth, depth)));
        return Through([.. points, (seconds, 1)]);
    }

    static double Smooth(double part)
    {
        part = Math.Clamp(part, 0, 1);
        return part * part * (3 - 2 * part);
    }
}
