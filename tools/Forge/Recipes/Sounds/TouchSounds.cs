/*
 * Makes the short sounds of the interface from Jingles: a few marimba or bell notes, rushes of air
 * and bursts of noise, placed in seconds. Takes pairs each name and level with the function that
 * builds it, inline where a line or two will do. Bubble and Flip are shared between sounds. Near
 * comes last and turns the jingle into the finished mix.
 */
using Forge.Synth;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>The small sounds that answer a finger. They are heard thousands of times, so they are short, soft and round.</summary>
sealed class TouchSounds : SoundRecipe
{
    protected override string[] Uses => [Band];
    /// <summary>
    /// The direction of the notes carries the meaning: select rises from A5 to D6, cancel falls
    /// from F#5 to D5, and refused grinds two notes a semitone apart. Pick and drop mirror each
    /// other in both air and notes, so change them as a pair.
    /// </summary>
    protected override Take[] Takes =>
    [
        new("tap", -26, () => new Jingle(0.3).Notes(Marimba, "A5", 0.01).Near()),
        new("select", -25, () => new Jingle(0.4).Notes(Marimba, "A5 D6", 0.045).Near()),
        new("cancel", -24, () => new Jingle(0.45).Notes(Marimba, "F#5 D5", 0.065).Near()),
        new("refused", -22, () => new Jingle(0.7).Chord(Marimba, "D4 C#4", 0.08).Chord(Marimba, "A3 G#3", 0.16, at: 0.14).Near()),
        new("swipe", -28, () => new Jingle(0.4).Add(Wave.Whoosh(0.24, 700, 2600, 0.4, 1)).Near()),
        new("swipe-list", -29, () => new Jingle(0.25)
            .Add(Wave.Whoosh(0.1, 1500, 3200, 0.3, 2), gain: 0.5)
            .Notes(Marimba, "D6", 0.001)
            .Near()),
        new("pop-up", -25, () => new Jingle(0.5).Add(Bubble(370, 0.07)).Notes(Marimba, "F#5", 0.08, at: 0.05, gain: 0.6).Near()),
        new("score-board", -21, ScoreBoard),
        new("pick", -23, () => new Jingle(0.8)
            .Add(Wave.Whoosh(0.2, 500, 2400, 0.7, 3), gain: 0.5)
            .Notes(Marimba, "D5 A5:3", 0.07, at: 0.1)
            .Near()),
        new("drop", -25, () => new Jingle(0.7).Add(Wave.Whoosh(0.22, 2400, 500, 0.3, 4), gain: 0.5).Notes(Marimba, "A5 D5:2", 0.07).Near()),
        new("shirt", -25, Shirt),
        new("card-flip", -26, () => Flip(new(0.3)).Near()),
        new("pair-flip", -25, () => Flip(new(0.45)).Notes(Marimba, "E5", 0.06, at: 0.06, gain: 0.4).Near()),
        new("pair-move", -26, Shuffle),
        new("points-lost", -24, () => new Jingle(0.6).Notes(Marimba, "B4 A4 F#4:2", 0.06).Near()),
        new("clock", -23, Clock),
        new("rewind", -16, Rewind),
        new("newspaper", -21, Newspaper),
        new("drink", -22, Drink),
    ];

    /// <summary>
    /// The pitch doubles over the length, so 370 ends at 740, which is the F#5 the pop-up adds. The
    /// loudness peaks after 15% of the time and is zero at both ends, which avoids a click.
    /// </summary>
    static float[] Bubble(double pitch, double seconds) =>
        Wave.Tone(seconds, time => pitch * (1 + time / seconds)).Shaped(Envelope.Through((0, 0), (seconds * 0.15, 1), (seconds, 0)));

    /// <summary>
    /// The slap comes at 0.06, just before the air stops at 0.07. The caller brings the jingle, and
    /// so decides how long the sound may ring and what is added after.
    /// </summary>
    static Jingle Flip(Jingle jingle) =>
        jingle.Add(Wave.Whoosh(0.07, 1800, 4500, 0.7, 5), gain: 0.5).Add(Wave.Burst(1500, 0.03, 1), at: 0.06);

    /// <summary>
    /// Kick and bell land at 0.28, while the last of the air is still moving.
    /// </summary>
    static Mix ScoreBoard() => new Jingle(1.1)
        .Add(Wave.Whoosh(0.34, 350, 3600, 0.8, 6), side: -0.3)
        .Add(Drums.Kick(1), at: 0.28, gain: 0.7)
        .Chord(Bell, "D5 A5", 0.05, at: 0.28, gain: 0.3)
        .Near();

    /// <summary>Cloth is shaken out.</summary>
    static Mix Shirt() => new Jingle(0.6)
        .Add(Wave.Whoosh(0.28, 600, 1900, 0.5, 7).Shaped(time => 1 + 0.6 * Math.Sin(Math.Tau * 26 * time)))
        .Add(Wave.Burst(700, 0.05, 2), at: 0.22)
        .Notes(Marimba, "B5", 0.05, at: 0.23, gain: 0.4)
        .Near();

    /// <summary>
    /// Seven cards flick past under one soft rush of air.
    /// </summary>
    static Mix Shuffle()
    {
        var jingle = new Jingle(0.7).Add(Wave.Whoosh(0.45, 1200, 2400, 0.5, 8), gain: 0.35);
        // Each card is 0.055 seconds later and 150 higher than the one before, and they cross from
        // side -0.6 to 0.6. Dividing by 5.0 matters: whole numbers would round every side to zero.
        // The loop drops what Add returns and relies on it changing the jingle itself.
        for (var card = 0; card < 7; card++)
            jingle.Add(Wave.Burst(1700 + 150 * card, 0.025, card), 0.03 + 0.055 * card, 0.7, (card - 3) / 5.0);
        return jingle.Near();
    }

    /// <summary>It ticks for as long as an offer can stand, and is stopped when that ends.</summary>
    static Mix Clock()
    {
        const int Ticks = 20;
        // Two ticks a second: 20 of them fill 10 seconds, the last starting at 9.5.
        var jingle = new Jingle(Ticks / 2.0);
        for (var tick = 0; tick < Ticks; tick++)
        {
            // Even ticks are high and odd ones low, for the tick and the tock.
            var pitch = Note.PitchOf(Note.KeyOf(tick % 2 == 0 ? "D6" : "A5"));
            // As in the length above, 2.0 keeps the halves; with a whole 2, ticks 0 and 1 would
            // both fall at zero. The tick's number is the seed of its noise, so no two clicks are
            // quite the same.
            jingle.Add(Wave.Struck((pitch, 0.1, 1), (pitch * 1.6, 0.05, 0.5)).Plus(Wave.Burst(3000, 0.006, tick), 0.3), tick / 2.0);
        }
        return jingle.Near();
    }

    /// <summary>A tape that winds back, ever faster.</summary>
    static Mix Rewind()
    {
        const double Seconds = 0.9;
        // The pitch climbs from 300 to about 1045 at 0.9 seconds and wobbles by 30% around that.
        // Since time is also inside the wobble's rate, it speeds up as 9 + 18 * time, from 9 to
        // about 25 turns a second. The fade starts at 0.7 and takes the last 0.2.
        var chatter = Wave.Saw(Seconds, time => 300 * Math.Pow(4, time) * (1 + 0.3 * Math.Sin(Math.Tau * (9 + 9 * time) * time)))
            .Filtered(Filter.Band(1500, 0.9), Filter.LowPass(4000))
            .Shaped(Envelope.Held(0.15, Seconds - 0.2, 0.2));
        return new Jingle(1.2).Add(chatter).Add(Wave.Whoosh(Seconds, 600, 4000, 0.8, 9), gain: 0.5).Near();
    }

    /// <summary>It spins through the air and slaps onto the table.</summary>
    static Mix Newspaper() => new Jingle(0.9)
        .Add(Wave.Whoosh(0.3, 2600, 900, 0.7, 10).Shaped(time => 1 + 0.7 * Math.Sin(Math.Tau * 20 * time)), gain: 0.4)
        .Add(Wave.Burst(1300, 0.14, 3, 0.5).Plus(Wave.Thump(110, 80, 0.015, 0.16), 0.8).Driven(1.5f), at: 0.26)
        .Near();

    /// <summary>A can is opened, and three gulps.</summary>
    static Mix Drink()
    {
        // The click of the can, and a hiss that is still fading when the first gulp comes.
        var jingle = new Jingle(1.3).Add(Wave.Burst(2600, 0.02, 4)).Add(Wave.Burst(6000, 0.5, 5), at: 0.03, gain: 0.4);
        // Gulps at 0.35, 0.55 and 0.75, each starting 45 higher than the last, as in a can that
        // empties.
        for (var gulp = 0; gulp < 3; gulp++) jingle.Add(Bubble(220 + 45 * gulp, 0.1), 0.35 + 0.2 * gulp, 0.7);
        return jingle.Near();
    }
}
