/*
 * Makes two takes for the training ground: a 16-bar guitar piece with the sounds of the ground
 * beneath it, and 56 seconds of those sounds alone. Play writes the band as a Song, then layers
 * TrainingGround.Morning below it. The two mornings have different seeds.
 */
using Forge.Synth;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>The training ground: by itself for the drills, and with a slow guitar for the morning after a match.</summary>
sealed class TrainingMusic : SoundRecipe
{
    /// <summary>
    /// Eight bars, as long as Round, so the guitar can play it from bar 0 and the electric piano
    /// from bar 8 over the same chords.
    /// </summary>
    static Tune Stroll => new("""
        F#4:1 A4 E5:1.5 D5:.5 | B4:3 -:1 | D5:1 C#5:.5 B4 F#4:1.5 A4:.5 | E4:3 -:1 |
        G4:1 B4 F#5:1.5 E5:.5 | D5:2 B4:1 D5 | F#5:1.5 E5:.5 D5:1 A4 | E5:3 -:1 |
        """);

    protected override string[] Uses => [Band, Crowd, Pitchside];
    protected override Take[] Takes =>
    [
        new("music-training", -19, Play),
        new("training-ground", -29, () => TrainingGround.Morning(56, seed: 2)),
    ];

    static Mix Play()
    {
        const string Round = "Dadd9 Gmaj7 Bm7 Asus Em7 G D A ";
        var song = new Song(78, Round + Round)
            .With(0, 0.2, part => part.Plays(Guitar, Stroll, [0]).Echoed(1.5, 0.14))
            .With(-1, 0.2, part => part.Plays(ElectricPiano, Stroll, [8]))
            .With(-3, -0.35, part => part.Picks(Guitar, "D3", "1.3.4.2...3.5...", .., ringBeats: 2))
            .With(-11, 0, part => part.Chords(Strings, "A3", "x---------------", 8..))
            .WithDry(-6, part => part.Walks(DoubleBass, "1-----------5---", ..));
        var band = song.In(Room.Hall, 0.25);
        // The morning is made to the song's own length, so a change of tempo or chords carries
        // over to it. It lies at -9 against the band's 0.
        return band.Blank().Layer(band, 0).Layer(TrainingGround.Morning(song.Seconds, seed: 1), -9);
    }
}
