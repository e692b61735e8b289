/*
 * Builds one 24-bar take from three rounds of the same eight chords. Two eight-bar tunes take
 * turns over them: Offer, CounterOffer, then Offer again with the guitar an octave below the bell.
 * The backing changes at bar 8, where the ride replaces the woodblock and the bass takes up a
 * busier line.
 */
using Forge.Synth;
using static Forge.Synth.Drums;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>Two sides who do not show their cards: a sly swing in D minor over a walking bass.</summary>
sealed class NegotiationMusic : SoundRecipe
{
    /// <summary>
    /// A7 at the end pulls back to the Dm7 that opens the next round, and both tunes close on notes
    /// of that A7.
    /// </summary>
    const string Round = "Dm7 Dm7 Gm7 Gm7 Bbmaj7 A7 Dm7 A7 ";

    static Tune Offer => new("""
        -:1 A4:.5 D5 F5 - G#5 A5 | -:.5 F5:1 D5:.5 -:2 | -:1 Bb4:.5 D5 G5 - A5 Bb5 | -:.5 G5:1 D5:.5 -:2 |
        A5:1.5 F5:.5 D5:1 F5 | E5:1.5 C#5:.5 A4:1 G5 | F5:.5 E5 D5 A4 C5:1 D5 | -:2 E5:.5 - C#5 - |
        """);
    static Tune CounterOffer => new("""
        A5:2.5 G#5:.5 G5 F5 | D5:2 -:1.5 F5:.5 | G5:1.5 Bb5:.5 G5 F5 D5 F5 | G5:2 - |
        F5:.5 A5 D6:1 C6:.5 A5 F5 D5 | C#5:.5 E5 G5 Bb5 A5:2 | F5:.5 D5 F5 G5 G#5 G5 F5 D5 | E5:2 - |
        """);

    protected override string[] Uses => [Band];
    protected override Take[] Takes => [new("music-negotiation", -17, Play)];

    /// <summary>
    /// Swing is set on the song and not on a part, so tunes and drums lean together.
    /// </summary>
    static Mix Play() => new Song(112, Round + Round + Round, swing: 0.16)
        .With(-1, 0.25, part => part.Plays(Bell, Offer, [0, 16]))
        .With(-1, -0.2, part => part.Plays(Flute, CounterOffer, [8], octaves: -1))
        .With(-6, -0.3, part => part.Plays(Guitar, Offer, [16], octaves: -1))
        .With(-4, -0.1, part => part.Chords(ElectricPiano, "F3", "x-....x---......", ..))
        .With(-12, 0.1, part => part.Beats(Brush, "o...x.o.o...x.o.", ..))
        .With(-15, 0.45, part => part.Beats(Ride, "x...x.o.x...x.o.", 8..))
        .With(-15, -0.45, part => part.Beats(Woodblock, "....x.......x...", ..8))
        .WithDry(-1, part => part.Walks(DoubleBass, "1-----1-5---3---", ..8).Walks(DoubleBass, "1---3---5---8-5-", 8..))
        .In(Room.Hall, 0.16);
}
