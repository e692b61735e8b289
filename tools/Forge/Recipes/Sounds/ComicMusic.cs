using Forge.Synth;
using static Forge.Synth.Drums;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>How it all began: a child's tune for flute and guitar in G major, which grows into a promise.</summary>
sealed class ComicMusic : SoundRecipe
{
    static Tune Street => new("""
        B4:1 D5 G5:1.5 F#5:.5 | F#5:1 E5:.5 D5 A4:2 | B4:1 E5 G5:1.5 A5:.5 | G5:1 E5:3 |
        B4:1 D5 G5:1.5 A5:.5 | A5:1 F#5 D5:1.5 E5:.5 | E5:1.5 D5:.5 C5:1 D5 | E5:3 -:1 |
        """);
    static Tune Dream => new("""
        B5:1.5 A5:.5 G5:1 E5 | G5:1.5 E5:.5 C5:2 | D5:1 G5 B5:1.5 A5:.5 | A5:3 -:1 |
        B5:1.5 A5:.5 G5:1 B5 | C6:1.5 B5:.5 G5:1 E5 | A5:2 G5:1 F#5 | G5:3 -:1 |
        """);

    protected override string[] Uses => [Band];
    /// <summary>Quieter than the others, because the game plays it at full volume.</summary>
    protected override Take[] Takes => [new("music-comic", -25, Play)];

    static Mix Play() => new Song(84, "G D Em C G D C Am Em C G D Em C D G")
        .With(-1, 0.1, part => part.Plays(Flute, Street, [0]))
        .With(0, 0, part => part.Plays(Brass, Dream, [8], octaves: -1))
        .With(-5, 0.35, part => part.Plays(Bell, Dream, [8]))
        .With(-2, -0.3, part => part.Picks(Guitar, "G3", "1.2.3.4.5.4.3.2.", .., ringBeats: 1.5))
        .With(-5, 0, part => part.Chords(Strings, "B3", "o---------------", 4..8).Chords(Strings, "D4", "x---------------", 8..))
        .With(-13, 0.2, part => part.Beats(Snare, "o...o.ooo...o.o.", 8..15).Beats(Crash, "x...............", 8..9, 12..13))
        .WithDry(-5, part => part.Walks(DoubleBass, "1-------5-------", ..))
        .WithDry(-9, part => part.Beats(Kick, "x.......o.......", 8..15))
        .In(Room.Hall, 0.3);
}
