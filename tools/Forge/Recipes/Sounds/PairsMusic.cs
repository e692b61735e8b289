/*
 * Builds one 16-bar take from two rounds of eight chords. Question is plucked alone in the first
 * round; in the second the marimba repeats it and the bell adds Guess. Both tunes are eight bars
 * long and start with a round, which keeps them on their chords.
 */
using Forge.Synth;
using static Forge.Synth.Drums;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>Thinking on tiptoe, for finding the pairs: plucked strings, a music box and a clock, in A major.</summary>
sealed class PairsMusic : SoundRecipe
{
    const string Round = "Amaj7 F#m7 Bm7 E7 C#m7 F#m7 D E ";

    static Tune Question => new("""
        E5:.5 - C#5 - E5 F#5 E5 - | A5 - F#5 - C#5:1 - | D5:.5 - B4 - D5 E5 F#5 - | G#5 - E5 - B4:1 - |
        E5:.5 G#5 B5 G#5 E5:1 - | F#5:.5 A5 C#6 A5 F#5:1 - | F#5:.5 E5 D5 F#5 A5:1 F#5 | G#5 E5 B4 - |
        """);
    /// <summary>
    /// Written around the rests of Question. In the first bar that tune is silent for the last half
    /// beat, and B5 enters just there, after 3.5 beats; in the second bar it rests for the last
    /// beat, where A5 and C#6 answer.
    /// </summary>
    static Tune Guess => new("""
        -:3.5 B5:.5 | C#6:1 -:2 A5:.5 C#6 | B5:1 -:3 | -:3 D6:.5 B5 |
        G#5:1 -:2 B5:1 | -:3 E6:1 | D6:2 A5 | B5:2 -:1 G#5:.5 B5 |
        """);

    protected override string[] Uses => [Band];
    protected override Take[] Takes => [new("music-pairs", -19, Play)];

    static Mix Play() => new Song(96, Round + Round)
        .With(0, 0.2, part => part.Plays(Pizzicato, Question, [0]).Echoed(1, 0.1))
        .With(0, 0.2, part => part.Plays(Marimba, Question, [8]))
        .With(-5, -0.35, part => part.Plays(Bell, Guess, [8]))
        .With(-4, -0.2, part => part.Chords(Pizzicato, "A3", "..x-..o-..x-..o-", ..))
        .With(-10, 0, part => part.Chords(Strings, "A3", "x---------------", 4..))
        .With(-15, 0.5, part => part.Beats(Woodblock, "x...o...x...o...", ..))
        .WithDry(-3, part => part.Walks(DoubleBass, "1--.....5--.....", ..))
        .In(Room.Hall, 0.2);
}
