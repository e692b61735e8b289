/*
 * Makes the short reward sounds, each from a Jingle onto which notes, chords, coins and noises are
 * laid at times in seconds. Takes pairs names and levels with functions that build the sounds; the
 * longer ones have a method of their own, and Rush, Charge and Knock are shared ingredients. Near
 * or Grand comes last and turns the jingle into the finished mix, Grand being kept for the bigger
 * moments.
 */
using Forge.Synth;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>Money, boxes, and whatever goes up a level. The more a thing is worth, the more of the band plays.</summary>
sealed class RewardSounds : SoundRecipe
{
    protected override string[] Uses => [Band];
    /// <summary>
    /// The second value is the level in LUFS, so nearer to zero is louder: from -26 for an arriving
    /// star to -16 for a new level. Gains inside a jingle weigh its own parts against each other.
    /// </summary>
    protected override Take[] Takes =>
    [
        new("coins", -25, () => new Jingle(0.5).Coins(2).Near()),
        new("coin-gain", -22, () => new Jingle(0.9).Coins(5).Notes(Marimba, "D5 F#5", 0.06, gain: 0.7).Near()),
        new("purchase", -20, () => new Jingle(1.3)
            .Add(Drums.Woodblock(1))
            .Notes(Bell, "A5 D6:3", 0.09, at: 0.04)
            .Coins(7, 0.14, 0.45)
            .Near()),
        new("box-arrives", -20, BoxArrives),
        new("box-opens", -18, BoxOpens),
        new("box-item", -21, () => Rush(new(1.2), 0.16).Notes(Bell, "A5 E6:3", 0.06, at: 0.12).Sparkle(0.2, 0.35).Near()),
        new("star-arrives", -26, () => new Jingle(0.6).Notes(Bell, "F#6", 0.01).Notes(Marimba, "B5", 0.02, gain: 0.6).Near()),
        new("unlock", -20, Unlock),
        new("card-up", -18, CardUp),
        new("skill-up", -22, () => new Jingle(1).Notes(Marimba, "D5 F#5 A5", 0.06).Notes(Bell, "D6", 0.1, at: 0.18, gain: 0.8).Near()),
        new("experience", -23, () => new Jingle(1.3).Notes(Marimba, "D5 E5 F#5 A5 B5 D6 E6 F#6:3", 0.065).Sparkle(0.4, 0.3, 0.12).Near()),
        new("level-up", -16, LevelUp),
        new("energy-up", -22, () => new Jingle(1).Add(Charge(220, 880), gain: 0.6).Notes(Bell, "A5", 0.1, at: 0.36, gain: 0.7).Near()),
        new("energy-down", -24, () => new Jingle(0.8).Add(Charge(587, 147), gain: 0.6).Notes(Marimba, "D4", 0.12, at: 0.36).Near()),
        new("achievement", -18, Achievement),
        new("achievement-collect", -20, () => new Jingle(1.4).Notes(Marimba, "A4 D5 F#5 A5:4", 0.07).Coins(9, 0.22, 0.4).Near()),
        new("right", -21, () => new Jingle(1.1).Notes(Bell, "F#5 B5:2", 0.1).Notes(Marimba, "D5 F#5:2", 0.1, gain: 0.6).Near()),
        new("next-round", -22, () => Rush(new(1.1), 0.25).Notes(Marimba, "A4 A4 E5:3", 0.1, at: 0.05).Near()),
    ];

    /// <summary>Air that rises towards what comes after so many seconds.</summary>
    static Jingle Rush(Jingle jingle, double seconds) => jingle.Add(Wave.Whoosh(seconds + 0.05, 500, 5000, 0.85, 1), gain: 0.55);

    /// <summary>
    /// A buzzing tone that slides from one pitch to the other, both of which must be above zero.
    /// Its callers add a note of the pitch it ends on, A5 for 880 and D4 for 147, shortly before it
    /// stops.
    /// </summary>
    static float[] Charge(double from, double to)
    {
        const double Seconds = 0.4;
        // Equal times give equal musical steps: from 220 to 880 the slide passes 440 halfway, at
        // 0.2 seconds.
        double Pitch(double time) => from * Math.Pow(to / from, time / Seconds);
        // The filter moves with the pitch, three times as high, so the tone keeps its colour while
        // it slides. The fade begins at 0.32 and takes 0.08, which ends it exactly at 0.4.
        return Wave.Saw(Seconds, Pitch)
            .Swept(time => Filter.LowPass(3 * Pitch(time), 2))
            .Shaped(time => 1 + 0.3 * Math.Sin(Math.Tau * 24 * time))
            .Shaped(Envelope.Held(0.03, Seconds - 0.08, 0.08));
    }

    /// <summary>
    /// The seed changes only the burst of noise, so several knocks differ a little and still sound
    /// like one box.
    /// </summary>
    static float[] Knock(int seed) =>
        Wave.Thump(98, 90, 0.015, 0.25).Plus(Wave.Struck((294, 0.14, 0.7), (640, 0.08, 0.5))).Plus(Wave.Burst(1200, 0.03, seed), 0.5);

    /// <summary>It falls, bounces once, and what is inside rattles.</summary>
    static Mix BoxArrives() => new Jingle(1.1)
        .Add(Wave.Whoosh(0.25, 2600, 400, 0.75, 2), gain: 0.6)
        .Add(Knock(1), at: 0.22)
        .Add(Knock(2), at: 0.38, gain: 0.4)
        .Coins(4, 0.24, 0.15)
        .Near();

    /// <summary>
    /// The rush lasts 0.22 + 0.05 seconds, and the bell chord comes in at 0.27, just as the air
    /// stops.
    /// </summary>
    static Mix BoxOpens() => Rush(new(2.4), 0.22)
        .Add(Knock(3), gain: 0.8)
        .Notes(Guitar, "D4 A4 D5 E5 F#5 A5:12", 0.035, at: 0.08, gain: 0.7)
        .Chord(Strings, "D4 A4 E5 F#5", 0.8, at: 0.05, gain: 0.2)
        .Chord(Bell, "D6 A6", 0.4, at: 0.27, gain: 0.5)
        .Sparkle(0.3, 1)
        .Grand();

    /// <summary>
    /// Two clicks and the first note are 0.09 seconds apart, so the lock and the tune share one
    /// rhythm.
    /// </summary>
    static Mix Unlock() => new Jingle(1.6)
        .Add(Wave.Burst(2400, 0.03, 1, 3))
        .Add(Wave.Burst(1500, 0.05, 2, 3), at: 0.09)
        .Notes(Bell, "D5 A5 E6:3", 0.07, at: 0.18, gain: 0.7)
        .Sparkle(0.35, 0.45)
        .Near();

    /// <summary>
    /// Six notes of 0.07 seconds end at 0.42, which is where the rush leads and where kick and
    /// chords land. Change one of these times and the others must follow.
    /// </summary>
    static Mix CardUp() => Rush(new(2.2), 0.42)
        .Notes(Marimba, "G4 B4 D5 A4 C#5 E5", 0.07, gain: 0.7)
        .Add(Drums.Kick(1), at: 0.42, gain: 0.7)
        .Chord(Bell, "D5 F#5 A5 D6", 0.4, at: 0.42, gain: 0.45)
        .Chord(ElectricPiano, "D4 A4", 0.8, at: 0.42, gain: 0.4)
        .Sparkle(0.5, 0.7)
        .Grand();

    /// <summary>The first notes of the menu's chorus, as a fanfare.</summary>
    static Mix LevelUp() => new Jingle(3)
        .Notes(Brass, "F#4 A4 D5:2 C#5:1 D5 E5 F#5:8", 0.11, gain: 0.6)
        .Notes(Bell, "F#5 A5 D6:2 C#6:1 D6 E6 F#6:8", 0.11, gain: 0.4)
        .Chord(Brass, "D3 A3 D4 A4", 0.9, at: 0.77, gain: 0.28)
        .Add(Drums.Timpani(1), at: 0.77, gain: 0.6)
        .Add(Drums.Crash(1), at: 0.77, gain: 0.35)
        .Sparkle(0.9, 1)
        .Grand();

    /// <summary>
    /// The first three notes take 3 * 0.11 = 0.33 seconds, so the second chord falls together with
    /// the long D6.
    /// </summary>
    static Mix Achievement() => new Jingle(2.4)
        .Notes(Bell, "A5 F#5 A5 D6:5", 0.11, gain: 0.8)
        .Chord(ElectricPiano, "G3 B3 D4", 0.3, gain: 0.3)
        .Chord(ElectricPiano, "D3 A3 F#4", 0.9, at: 0.33, gain: 0.35)
        .Sparkle(0.4, 0.7)
        .Grand();
}
