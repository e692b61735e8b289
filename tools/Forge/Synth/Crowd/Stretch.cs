namespace Forge.Synth;

/// <summary>Some bars in which a crowd keeps time together, from a second on.</summary>
sealed record Stretch(double Start, double BeatsPerMinute, int Bars)
{
    public double BeatSeconds => 60 / BeatsPerMinute;
    public int Beats => Bars * Tune.BeatsInBar;
    public double TimeOf(double beat) => Start + beat * BeatSeconds;

    /// <summary>A few begin, the others join, and in the end they tire.</summary>
    public Func<double, double> Swell =>
        Envelope.Through((Start, 0.35), (TimeOf(Beats * 0.3), 1), (TimeOf(Beats * 0.8), 1), (TimeOf(Beats), 0.5));

    public IEnumerable<(double Time, double Force)> Strokes(string rhythm) =>
        from bar in Enumerable.Range(0, Bars)
        from stroke in Rhythm.Strokes(rhythm)
        select (TimeOf(bar * Tune.BeatsInBar + stroke.Start), stroke.Force);
}
