namespace Forge.Synth;

/// <summary>
/// The people of a ground, doing one thing after the other into one sound. Each thing is so many decibels from the others.
/// </summary>
sealed class Stands(double seconds, int seed, bool loops = false)
{
    /// <summary>When one person starts.</summary>
    public delegate double Moment(DiceCup dice);

    /// <summary>Making a voice costs more than placing it, and nobody notices that several people share one.</summary>
    const int PeopleForVoice = 6, MostVoices = 350;
    /// <summary>What goes on all the time has begun before the sound does.</summary>
    const float LeadSeconds = 2;

    readonly DiceCup dice = new(seed);
    readonly Mix mix = new(seconds, loops);

    public static Moment At(double time, double spread) => dice => time + Math.Abs(dice.Around(spread));
    /// <summary>Most of them early, ever fewer later.</summary>
    public static Moment Ebbing(double from, double to) => dice => double.Lerp(from, to, Math.Pow(dice.Fraction(), 1.5));
    /// <summary>A few at first, ever more later.</summary>
    public static Moment Joining(double from, double to) => dice => double.Lerp(from, to, Math.Sqrt(dice.Fraction()));
    public Moment Anytime => dice => dice.Between(loops ? 0 : -LeadSeconds, (float)seconds);

    /// <summary>The talk of a full ground with calls and a few claps in it, rising and sinking.</summary>
    public Stands Murmur(double decibels, float unrest = 0.3f)
    {
        var talk = Scattered(Voices(Cry.Syllable, MostVoices), (int)(260 * seconds), Anytime).Shaped(Drift(3, unrest / 2));
        var urging = Scattered(Voices(Cry.Call, 120), (int)(45 * seconds), Anytime).Shaped(Drift(2.2, Math.Min(1, 2.5f * unrest)));
        mix.Layer(talk, decibels).Layer(urging, decibels - 2);
        return Utter(Cry.Call, (int)(0.8 * seconds), Anytime, decibels - 11).Applaud((int)(14 * seconds), Anytime, decibels - 17);
    }

    Func<double, double> Drift(double secondsApart, float depth) =>
        Envelope.Drift(seconds, secondsApart, depth, dice.Whole(0, int.MaxValue));

    public Stands Utter(Cry cry, int people, Moment moment, double decibels) =>
        Add(Scattered(Voices(cry, Math.Clamp(people / PeopleForVoice, Math.Min(people, 30), MostVoices)), people, moment), decibels);

    float[][] Voices(Cry cry, int count) => [.. Enumerable.Range(0, count).Select(_ => cry.By(dice))];

    public Stands Applaud(int claps, Moment moment, double decibels) => Add(Scattered(Hands(), claps, moment), decibels);

    float[][] Hands() => [.. Enumerable.Range(0, 80).Select(hand =>
        Wave.Burst(dice.Between(750, 2400), dice.Between(0.02f, 0.045f), hand, sharpness: 1.5).Filtered(Filter.LowPass(5500)))];

    /// <summary>On two fingers: up, and down again.</summary>
    public Stands Whistle(int people, Moment moment, double decibels)
    {
        float[] One()
        {
            var length = dice.Between(0.4f, 1.3f);
            var pitch = dice.Between(1900, 3100);
            var slide = Envelope.Through((0, 0.7), (0.12, 1), (length * 0.7, dice.Between(0.95f, 1.08f)), (length, 0.72));
            return Wave.Tone(length, time => pitch * slide(time) * dice.Between(0.98f, 1.02f))
                .Shaped(Envelope.Held(0.06, length - 0.15, 0.15));
        }
        return Add(Scattered([.. Enumerable.Range(0, people).Select(_ => One())], people, moment), decibels);
    }

    /// <summary>A thousand hands in one rhythm.</summary>
    public Stands Clap(string rhythm, Stretch stretch, double decibels)
    {
        const int Clappers = 160;
        var hands = Hands();
        var claps = mix.Blank();
        foreach (var (time, force) in stretch.Strokes(rhythm))
            Scatter(claps, hands, (int)(Clappers * force), dice => time + dice.Around(0.022));
        return Add(claps.Shaped(stretch.Swell), decibels);
    }

    /// <summary>The big drums behind a goal, and a side drum that answers them.</summary>
    public Stands Drum(string big, string small, Stretch stretch, double decibels)
    {
        var drums = mix.Blank();
        var side = dice.Between(-0.5f, 0.5f);
        foreach (var (time, force) in stretch.Strokes(big))
            foreach (var pitch in (double[])[68, 84, 103])
            {
                var boom = Wave.Thump(pitch, 60, 0.02, 0.55).Plus(Wave.Burst(520, 0.07, dice.Whole(0, 1000)), 0.55).Driven(1.4f);
                drums.Add(boom, time + dice.Around(0.007), force, side);
            }
        foreach (var (time, force) in stretch.Strokes(small))
        {
            var rap = Wave.Burst(2300, 0.13, dice.Whole(0, 1000), 0.6).Plus(Wave.Struck((260, 0.1, 0.6)));
            drums.Add(rap, time + dice.Around(0.005), force, side + 0.2);
        }
        return Add(drums.Shaped(stretch.Swell), decibels);
    }

    /// <summary>A chant, as often as it fits into the stretch.</summary>
    public Stands Sing(Chant chant, Stretch stretch, double decibels)
    {
        const int Singers = 36, PeopleForVerse = 130;
        var voices = Enumerable.Range(0, Singers).Select(_ => chant.By(dice, stretch.BeatSeconds)).ToArray();
        var song = mix.Blank();
        for (var beat = 0.0; beat + chant.Beats <= stretch.Beats; beat += chant.Beats)
            Scatter(song, voices, PeopleForVerse, dice => stretch.TimeOf(beat) + dice.Around(0.035));
        return Add(song.Shaped(stretch.Swell), decibels);
    }

    /// <summary>A horn of compressed air.</summary>
    public Stands Honk(double at, double length, double decibels)
    {
        float[] Pipe(double pitch) => Wave.Saw(length + 0.1, time => pitch * (1 - 0.1 * Math.Exp(-time / 0.04)));
        var horn = Pipe(370).Plus(Pipe(466))
            .Filtered(Filter.Band(1300, 0.8), Filter.LowPass(3500))
            .Shaped(Envelope.Held(0.03, length, 0.1));
        return Add(mix.Blank().Add(horn, at, 1, dice.Between(-0.7f, 0.7f)), decibels);
    }

    public Stands Add(Mix layer, double decibels)
    {
        mix.Layer(layer, decibels);
        return this;
    }

    Mix Scattered(float[][] sounds, int people, Moment moment) => Scatter(mix.Blank(), sounds, people, moment);

    /// <summary>Most people are far away; a few stand near.</summary>
    Mix Scatter(Mix layer, float[][] sounds, int people, Moment moment)
    {
        for (var person = 0; person < people; person++)
            layer.Add(sounds[person % sounds.Length], moment(dice), 0.25 + 0.75 * Math.Pow(dice.Fraction(), 3), dice.Between(-0.9f, 0.9f));
        return layer;
    }

    /// <summary>All of it as it is heard on the pitch.</summary>
    public Mix Heard(double echoes = 0.6)
    {
        mix.Filtered(Filter.Bell(240, 0.9, 4), Filter.LowPass(9000)).In(Room.Stadium, echoes);
        return loops ? mix : mix.Shaped(Envelope.Held(0.03, seconds - 0.6, 0.6));
    }
}
