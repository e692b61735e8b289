/*
 * Builds one 24-bar piece as a single take. Play gives the song its chords, one to a bar, and
 * hangs the parts on that grid: tunes start at a given bar, while chords, bass and drums repeat
 * one-bar patterns over ranges of bars. Riff and Solo are eight bars each, as long as Round, so
 * their starts must stay multiples of eight for tune and chords to agree.
 */
using Forge.Synth;
using static Forge.Synth.Drums;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>What the ground's loudspeakers play while the teams are away: a brass band's funk in A.</summary>
sealed class HalfTimeMusic : SoundRecipe
{
    const string Round = "A7 A7 D7 A7 F G A E7 ";

    /// <summary>
    /// A length holds for the notes after it until another is given, so the first bar adds up to .5
    /// + .5 + .25 + .25 + .5 + .5 + 1 + .5 = 4 beats.
    /// </summary>
    static Tune Riff => new("""
        A4:.5 - A4:.25 C#5 E5:.5 - G5:1 E5:.5 | F#5:.75 E5 C#5:.5 E5:1 - |
        D5:.5 - D5:.25 F#5 A5:.5 - A5:1 F#5:.5 | G5:.75 E5 C#5:.5 A4:1 - |
        A4:.75 C5 F5:.5 - F5 E5 F5 | B4:.75 D5 G5:.5 - G5 F#5 G5 | A5:1.5 E5:.5 F#5:.75 A5:1.25 | -:2 E5:.5 - E5:.25 E5 -:.5 |
        """);
    static Tune Solo => new("""
        -:.5 E5 G5 A5 C6:.25 C#6 A5:.5 G5 E5 | G5:.75 A5 E5:.5 -:2 | -:.5 D5 F#5 A5 C6:.75 B5 A5:.5 | G5:.5 E5 C5:.25 C#5 A4:.5 -:2 |
        C6:1.5 A5:.5 F5:1 A5 | D6:1.5 B5:.5 G5:1 B5 | C#6:.75 A5 E5:.5 F#5 A5 B5 C#6 | B5:2 - |
        """);

    protected override string[] Uses => [Band];
    /// <summary>Quieter than the others, because the game plays it at full volume.</summary>
    protected override Take[] Takes => [new("music-half-time", -25, Play)];

    /// <summary>
    /// The riff takes bars 0 and 16, the solo bar 8 between them. The crash opens each round and
    /// the toms fill the last beat of bars 7, 15 and 23.
    /// </summary>
    static Mix Play() => new Song(120, Round + Round + Round)
        .With(0, 0.15, part => part.Plays(Brass, Riff, [0, 16]).Plays(Brass, Riff, [0, 16], octaves: -1))
        .With(-1, -0.1, part => part.Plays(ElectricPiano, Solo, [8]).Echoed(0.75, 0.15))
        .With(-5, 0.1, part => part.Chords(Brass, "G3", "x.....x-........", 8..16))
        .With(-6, -0.4, part => part.Chords(Guitar, "C#4", "..x.o..x..x.o.xo", ..))
        .With(-5, 0, part => part.Beats(Snare, "....x..o.o..x...", ..).Beats(Clap, "....x.......x...", 16..))
        .With(-13, 0.4, part => part.Beats(Hat, "xoxoxoxoxoxoxo..", ..).Beats(OpenHat, "..............o.", ..))
        .With(-11, -0.3, part => part
            .Beats(Crash, "x...............", 0..1, 8..9, 16..17)
            .Beats(Tom, "............xxxx", 7..8, 15..16, 23..))
        .WithDry(-2, part => part.Walks(Bass, "1-.1..8.1-.5.58.", ..))
        .WithDry(-4, part => part.Beats(Kick, "x..o..x.x.x.....", ..))
        .In(Room.Hall, 0.16);
}
