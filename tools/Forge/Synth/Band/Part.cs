namespace Forge.Synth;

/// <summary>What one player of a song plays. Like a person he is never quite on time, and no two notes are equally strong.</summary>
sealed class Part(Song song, double side, int seed)
{
    const float LatestSeconds = 0.006f, WeakestNote = 0.82f;
    /// <summary>A note ends a little before the next begins.</summary>
    const double HeldShare = 0.92;
    const int DrumVariants = 5;

    readonly DiceCup dice = new(seed);
    readonly Dictionary<(Instrument, int Key, double Beats), float[]> notes = [];

    public Mix Mix { get; } = new(song.Seconds, loops: true);

    /// <summary>The tune from each of the bars on, moved by some octaves.</summary>
    public Part Plays(Instrument instrument, Tune tune, int[] fromBars, int octaves = 0)
    {
        foreach (var bar in fromBars)
            foreach (var note in tune.Notes) Sound(instrument, note.Key + 12 * octaves, song.TimeOf(bar, note.Start), note.Beats);
        return this;
    }

    /// <summary>Whole chords in a rhythm, spread from left to right and struck from low to high.</summary>
    public Part Chords(Instrument instrument, string lowest, string rhythm, Range bars, double strumSeconds = 0.004)
    {
        const double Width = 0.45;
        foreach (var (bar, stroke) in Strokes(rhythm, bars))
            foreach (var (place, key) in song.ChordOf(bar).Above(Note.KeyOf(lowest)).Index())
            {
                var at = song.TimeOf(bar, stroke.Start) + place * strumSeconds;
                Sound(instrument, key, at, stroke.Beats, stroke.Force, (place - 1) * Width);
            }
        return this;
    }

    /// <summary>The notes of the chords one by one: the digits count them from the lowest, on into the next octaves.</summary>
    public Part Picks(Instrument instrument, string lowest, string rhythm, Range bars, double ringBeats = 0)
    {
        foreach (var (bar, stroke) in Strokes(rhythm, bars))
        {
            var keys = song.ChordOf(bar).Above(Note.KeyOf(lowest));
            var (octaves, place) = Math.DivRem(stroke.Letter - '1', keys.Length);
            // A string may ring on, but not into the next chord.
            var beats = Math.Clamp(ringBeats, stroke.Beats, Tune.BeatsInBar - stroke.Start);
            Sound(instrument, keys[place] + 12 * octaves, song.TimeOf(bar, stroke.Start), beats);
        }
        return this;
    }

    /// <summary>The digits are the root 1, third 3, fifth 5 and octave 8 of each chord.</summary>
    public Part Walks(Instrument instrument, string rhythm, Range bars, int octaves = 0)
    {
        foreach (var (bar, stroke) in Strokes(rhythm, bars))
            Sound(instrument, song.ChordOf(bar).BassKey(stroke.Letter) + 12 * octaves, song.TimeOf(bar, stroke.Start), stroke.Beats);
        return this;
    }

    public Part Beats(Drum drum, string rhythm, params Range[] stretches)
    {
        var variants = Enumerable.Range(0, DrumVariants).Select(variant => drum(variant)).ToArray();
        foreach (var (bar, stroke) in stretches.SelectMany(bars => Strokes(rhythm, bars)))
            Mix.Add(dice.Pick(variants), song.TimeOf(bar, stroke.Start), stroke.Force * dice.Between(WeakestNote, 1), side);
        return this;
    }

    /// <summary>All that was played so far comes again after some beats, softer and from the other side.</summary>
    public Part Echoed(double beats, double gain)
    {
        var echo = new float[Mix.Left.Length].Plus(Mix.Left).Plus(Mix.Right).Filtered(Filter.LowPass(3000));
        Mix.Add(echo, beats * song.BeatSeconds, gain, side > 0 ? -0.7 : 0.7);
        return this;
    }

    IEnumerable<(int Bar, Rhythm.Stroke Stroke)> Strokes(string rhythm, Range bars) =>
        song.Bars(bars).SelectMany(bar => Rhythm.Strokes(rhythm).Select(stroke => (bar, stroke)));

    void Sound(Instrument instrument, int key, double at, double beats, double force = 1, double aside = 0)
    {
        if (!notes.TryGetValue((instrument, key, beats), out var wave))
            notes[(instrument, key, beats)] = wave = instrument(key, beats * song.BeatSeconds * HeldShare);
        Mix.Add(wave, at + dice.Between(0, LatestSeconds), force * dice.Between(WeakestNote, 1), side + aside);
    }
}
