namespace Forge.Synth;

/// <summary>
/// A piece that repeats without a seam: a tempo, a chord for each bar, and parts that are mixed by how loud they are heard.
/// </summary>
/// <param name="swing">By which share of a beat its second half comes late.</param>
sealed class Song(double beatsPerMinute, string chords, double swing = 0)
{
    readonly Chord[] bars = Chord.Row(chords);
    Mix? dry, roomy;
    int parts;

    public double BeatSeconds => 60 / beatsPerMinute;
    public double Seconds => TimeOf(bars.Length, 0);
    public Chord ChordOf(int bar) => bars[bar];

    /// <summary>Bars are counted from 0; a range ends before its second number.</summary>
    public IEnumerable<int> Bars(Range range)
    {
        var (first, count) = range.GetOffsetAndLength(bars.Length);
        return Enumerable.Range(first, count);
    }

    public double TimeOf(int bar, double beat) => (bar * Tune.BeatsInBar + beat + (beat % 1 == 0.5 ? swing : 0)) * BeatSeconds;

    /// <summary>A part that is heard in the hall, so many decibels from the others, at a side.</summary>
    public Song With(double decibels, double side, Action<Part> play)
    {
        (roomy ??= new(Seconds, loops: true)).Layer(Played(side, play), decibels);
        return this;
    }

    /// <summary>A part in the middle and without echoes, which would blur bass and kick drum.</summary>
    public Song WithDry(double decibels, Action<Part> play)
    {
        (dry ??= new(Seconds, loops: true)).Layer(Played(0, play), decibels);
        return this;
    }

    Mix Played(double side, Action<Part> play)
    {
        var part = new Part(this, side, seed: ++parts);
        play(part);
        return part.Mix;
    }

    public Mix In(Room room, double share)
    {
        var mix = roomy!.Filtered(Filter.HighPass(110), Filter.Bell(2900, 0.7, 4)).In(room, share);
        return dry is null ? mix : mix.Add(dry);
    }
}
