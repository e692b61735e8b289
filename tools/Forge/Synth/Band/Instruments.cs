namespace Forge.Synth;

/// <summary>Plays the note of a key for some seconds. What is struck rings as long as it likes.</summary>
delegate float[] Instrument(int key, double seconds);

static class Instruments
{
    /// <summary>A wooden bar: its second mode lies two octaves up, its third a little over three.</summary>
    public static float[] Marimba(int key, double seconds)
    {
        var pitch = Note.PitchOf(key);
        var fade = Math.Min(0.15 + 1.6 * seconds, 1.1);
        return Wave.Struck((pitch, fade, 1), (pitch * 4, fade * 0.3, 0.28), (pitch * 9.2, fade * 0.1, 0.12))
            .Plus(Wave.Burst(1800, 0.008, key), 0.08)
            .Shaped(time => Math.Min(1, time / 0.0015));
    }

    /// <summary>A small steel bar. The twin just beside its pitch makes it shimmer.</summary>
    public static float[] Bell(int key, double seconds)
    {
        var pitch = Note.PitchOf(key);
        var fade = Math.Min(0.5 + 2.5 * seconds, 2.6);
        return Wave.Struck((pitch, fade, 0.8), (pitch * 1.003, fade, 0.2), (pitch * 2, fade * 0.5, 0.16), (pitch * 3.01, fade * 0.3, 0.12),
                (pitch * 5.4, fade * 0.12, 0.1))
            .Shaped(time => Math.Min(1, time / 0.001));
    }

    /// <summary>A struck reed: a tone whose brightness, its own modulation, dies faster than the tone.</summary>
    public static float[] ElectricPiano(int key, double seconds)
    {
        const double Release = 0.12;
        var pitch = Note.PitchOf(key);
        return Wave.Of(seconds + Release, time =>
        {
            var turn = Math.Tau * pitch * time;
            var tine = 0.35 * Math.Exp(-time / 0.09) * Math.Sin(turn * 7);
            return Math.Sin(turn + 1.8 * Math.Exp(-time / 0.7) * Math.Sin(turn) + tine) * Math.Exp(-time / 1.6);
        }).Shaped(Envelope.Held(0.003, seconds, Release));
    }

    /// <summary>
    /// A string plucked a seventh of the way along: its overtones are as strong as that place makes them, and the high ones die first.
    /// </summary>
    public static float[] Guitar(int key, double seconds) => Plucked(key, seconds, ringSeconds: 3.2, overtones: 22)
        .Plus(Wave.Burst(2600, 0.012, key), 0.05)
        .Filtered(Filter.Bell(210, 1.5, 3), Filter.Bell(2800, 0.8, 4));

    public static float[] Pizzicato(int key, double seconds) => Plucked(key, seconds, ringSeconds: 0.7, overtones: 10);

    public static float[] DoubleBass(int key, double seconds) =>
        Plucked(key, seconds, ringSeconds: 2.2, overtones: 12).Plus(Wave.Burst(400, 0.03, key), 0.1);

    static float[] Plucked(int key, double seconds, double ringSeconds, int overtones)
    {
        const double Release = 0.09, Place = 1 / 7.3, Stiffness = 0.00004;
        var pitch = Note.PitchOf(key);
        var wave = Wave.Struck([.. Enumerable.Range(1, overtones).Select(number => (
            pitch * number * (1 + Stiffness * number * number),
            ringSeconds / (1 + 0.22 * (number - 1) + pitch * number / 4000),
            Math.Sin(Math.PI * number * Place) / Math.Pow(number, 1.55)))]);
        return wave[..Math.Min(wave.Length, Wave.Samples(seconds + Release))].Shaped(Envelope.Held(0.002, seconds, Release)).Peaking();
    }

    /// <summary>A round deep tone, with a growl at its start that small speakers can play.</summary>
    public static float[] Bass(int key, double seconds)
    {
        const double Release = 0.04;
        var pitch = Note.PitchOf(key);
        var growl = Wave.Saw(seconds + Release, _ => pitch).Swept(time => Filter.LowPass(380 + 1100 * Math.Exp(-time / 0.07), 1.1));
        return Wave.Tone(seconds + Release, _ => pitch).Plus(growl, -0.9).Driven(0.9f)
            .Shaped(Envelope.Held(0.005, seconds, Release))
            .Shaped(time => 0.6 + 0.4 * Math.Exp(-time / 0.25));
    }

    /// <summary>Slow and soft: it fills the room behind the others.</summary>
    public static float[] Strings(int key, double seconds)
    {
        const double Release = 0.6;
        return Section(key, seconds + Release, semitonesApart: 0.08, scoop: 0)
            .Filtered(Filter.LowPass(2100), Filter.LowPass(4200))
            .Shaped(Envelope.Held(0.45, seconds, Release));
    }

    /// <summary>Horns slide up into their note, and are brightest just after its start.</summary>
    public static float[] Brass(int key, double seconds)
    {
        const double Release = 0.07;
        var pitch = Note.PitchOf(key);
        var brightness = Envelope.Through((0, 1.5), (0.05, 8), (0.3, 5), (2, 4));
        return Section(key, seconds + Release, semitonesApart: 0.05, scoop: 0.6)
            .Swept(time => Filter.LowPass(Math.Min(300 + pitch * brightness(time), 5200), 0.9))
            .Filtered(Filter.Bell(1200, 1, 4))
            .Shaped(Envelope.Held(0.02, seconds, Release));
    }

    /// <summary>Three players on one note, never quite together in pitch.</summary>
    static float[] Section(int key, double seconds, double semitonesApart, double scoop)
    {
        float[] Player(int place) => Wave.Saw(
            seconds,
            time => Note.PitchOf(key + place * semitonesApart - scoop * Math.Exp(-time / 0.025) + Vibrato(time, 5.2 + 0.45 * place, 0.07)),
            firstPhase: (key * 0.29 + 0.37 * (place + 1)) % 1);
        return Player(0).Plus(Player(-1), 0.6).Plus(Player(1), 0.6);
    }

    public static float[] Flute(int key, double seconds)
    {
        const double Release = 0.1;
        var length = seconds + Release;
        double Pitch(double time) => Note.PitchOf(key + Vibrato(time, 5.1, 0.14));
        var breath = Wave.Noise(length, key).Filtered(Filter.Band(Pitch(0) * 2, 3)).Shaped(time => 0.4 + Math.Exp(-time / 0.06));
        return Wave.Tone(length, Pitch)
            .Plus(Wave.Tone(length, time => 2 * Pitch(time)), 0.28)
            .Plus(Wave.Tone(length, time => 3 * Pitch(time)), 0.11)
            .Plus(breath, 0.22)
            .Shaped(Envelope.Held(0.05, seconds, Release));
    }

    /// <summary>In semitones. It sets in only when a note is held.</summary>
    static double Vibrato(double time, double hertz, double depth) =>
        depth * Math.Clamp((time - 0.15) / 0.3, 0, 1) * Math.Sin(Math.Tau * hertz * time);
}
