using Forge.Synth;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>The tunnel before a first match: a pulse, a few notes in B minor, and the crowd through the concrete.</summary>
sealed class TunnelMusic : SoundRecipe
{
    static Tune Nerves => new("""
        F#5:1.5 D5:.5 B4:2 | -:2 C#5:1 D5 | F#5:1.5 D5:.5 B4:2 | -:2 A4:1 B4 |
        E5:1.5 D5:.5 B4:2 | G5:2 F#5:1 E5 | E5:3 D5:1 | C#5:3 -:1 |
        """);

    protected override string[] Uses => [Band, Crowd];
    protected override Take[] Takes => [new("music-tunnel", -18, Play)];

    static Mix Play()
    {
        var song = new Song(72, "Bm Bm Gmaj7 Gmaj7 Bm Bm Gmaj7 Gmaj7 Em7 Em7 Asus A")
            .With(0, 0.15, part => part.Plays(ElectricPiano, Nerves, [4]).Echoed(0.75, 0.25))
            .With(-4, 0, part => part.Chords(Strings, "F#3", "x---------------", ..))
            .With(-7, -0.3, part => part.Picks(Pizzicato, "B3", "1.1.3.1.2.1.3.2.", ..))
            .WithDry(-6, part => part.Walks(Bass, "1---------------", ..))
            .WithDry(-7, part => part.Beats(Drums.Kick, "xo......xo......", ..));
        // Clapping in the band's time, since a sung chant would be in another key.
        var outside = new Stands(song.Seconds, seed: 7, loops: true)
            .Murmur(0, unrest: 0.4f)
            .Clap("x...x...x.x.x...", new(song.TimeOf(1, 0), 144, 8), -2)
            .Utter(Cry.Hurrah, 500, Stands.Ebbing(29, 33), 4)
            .Heard()
            .Filtered(Filter.LowPass(900))
            .In(Room.Tunnel, 0.7);
        var band = song.In(Room.Tunnel, 0.3);
        return band.Blank().Layer(band, 0).Layer(outside, -5);
    }
}
