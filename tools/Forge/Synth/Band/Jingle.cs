namespace Forge.Synth;

/// <summary>A sound of the interface. All are in D major like the menu's music, on the same few instruments and in the same room,
/// so they belong together: up is good, down is back, a rub of two neighbours is a refusal.</summary>
sealed class Jingle(double seconds)
{
    readonly Mix mix = new(seconds);

    /// <summary>A tune whose beats take so many seconds. Higher notes stand further right, as on a keyboard.</summary>
    public Jingle Notes(Instrument instrument, string tune, double beatSeconds, double at = 0, double gain = 1)
    {
        foreach (var note in new Tune(tune).Notes)
            mix.Add(instrument(note.Key, note.Beats * beatSeconds), at + note.Start * beatSeconds, gain, SideOf(note.Key));
        return this;
    }

    /// <summary>Notes together, held for some seconds.</summary>
    public Jingle Chord(Instrument instrument, string keys, double heldSeconds, double at = 0, double gain = 1)
    {
        foreach (var key in keys.Split(' ').Select(Note.KeyOf)) mix.Add(instrument(key, heldSeconds), at, gain, SideOf(key));
        return this;
    }

    static double SideOf(int key) => Math.Clamp((key - 76) / 50.0, -0.35, 0.35);

    public Jingle Add(float[] wave, double at = 0, double gain = 1, double side = 0)
    {
        mix.Add(wave, at, gain, side);
        return this;
    }

    /// <summary>Tiny high bells from all sides, ever softer.</summary>
    public Jingle Sparkle(double at, double length, double gain = 0.2)
    {
        const double SecondsApart = 0.045;
        int[] keys = [93, 95, 98, 100, 102, 105];
        var dice = new DiceCup(Wave.Samples(length));
        for (var time = 0.0; time < length; time += SecondsApart * dice.Between(0.6f, 1.6f))
            mix.Add(Instruments.Bell(dice.Pick(keys), 0.02), at + time, gain * (1 - time / length), dice.Between(-0.8f, 0.8f));
        return this;
    }

    /// <summary>Small discs that fall on each other.</summary>
    public Jingle Coins(int count, double at = 0, double gain = 1)
    {
        int[] keys = [98, 102, 100, 105];
        var dice = new DiceCup(count);
        for (var coin = 0; coin < count; coin++)
        {
            var pitch = Note.PitchOf(keys[coin % keys.Length]);
            var ring = Wave.Struck((pitch, 0.28, 1), (pitch * 1.51, 0.18, 0.45), (pitch * 2.32, 0.1, 0.25));
            mix.Add(ring, at + 0.05 * coin + dice.Between(0, 0.012f), gain * (1 - 0.6 * coin / count), dice.Between(-0.4f, 0.4f));
        }
        return this;
    }

    public Mix Near() => mix.In(Room.Small, 0.14).FadingOut(Math.Min(0.15, seconds / 3));

    /// <summary>For the great moments.</summary>
    public Mix Grand() => mix.In(Room.Hall, 0.22).FadingOut(seconds / 4);
}
