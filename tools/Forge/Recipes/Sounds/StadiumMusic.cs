/*
 * Mixes a band and a singing crowd into two looping takes of 40 seconds. Each method first writes
 * a Song, then puts its mix into Stands of the same length and adds murmur, singing and clapping
 * or applause. The crowd is placed in seconds and the band in bars, so TimeOf and the shared Tempo
 * are what hold the two together.
 */
using Forge.Synth;
using static Forge.Synth.Drums;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>The ground as a background of screens: the anthem with the band before kick-off, and a carnival on the terraces.</summary>
sealed class StadiumMusic : SoundRecipe
{
    protected override string[] Uses => [Band, Crowd];
    protected override Take[] Takes => [new("music-anthem", -17, Anthem), new("music-terraces", -18, Terraces)];

    /// <summary>
    /// The band plays the anthem alone for eight bars, then again an octave higher with the crowd.
    /// </summary>
    static Mix Anthem()
    {
        const double Tempo = 96;
        const string Round = "D G G A D G A D ";
        var song = new Song(Tempo, Round + Round)
            .With(0, 0.1, part => part.Plays(Brass, Chant.Anthem.Tune, [0]).Plays(Brass, Chant.Anthem.Tune, [8], octaves: 1))
            .With(-5, -0.1, part => part.Chords(Brass, "D3", "x-----o-x---o---", ..))
            .With(-8, 0.3, part => part.Beats(Snare, "x..ox.o.x.oox.o.", ..).Beats(Crash, "x...............", 0..1, 8..9, 12..13))
            .With(-8, -0.3, part => part.Plays(Bell, Chant.Anthem.Tune, [8], octaves: 2))
            .WithDry(-5, part => part.Walks(Bass, "1--.....5--.....", ..))
            .WithDry(-8, part => part.Beats(Kick, "x.......x.......", ..));
        // Bar 8 begins at 8 * 4 * 60 / 96 = 20 seconds, and the singing lasts the eight bars that
        // remain.
        return new Stands(song.Seconds, seed: 3, loops: true)
            .Murmur(-9)
            .Add(song.In(Room.Hall, 0.1), 0)
            .Sing(Chant.Anthem, new(song.TimeOf(8, 0), Tempo, 8), 0)
            .Applaud(1800, Stands.Ebbing(-1, 6), -6)
            .Heard(echoes: 0.3);
    }

    static Mix Terraces()
    {
        const double Tempo = 120;
        // Five times four chords make 20 bars of two seconds. The drum needs the same 20 to reach
        // the end.
        var song = new Song(Tempo, "C Dm G C C Dm G C C Dm G C C Dm G C C Dm G C")
            .With(0, -0.3, part => part.Plays(Brass, Chant.Carousel.Tune, [0, 12], octaves: 1));
        // The crowd sings bars 4 to 15, from 8 seconds on, and claps through the last four bars,
        // from 32 seconds. The brass has the tune at bar 0 and again at bar 12, under the singing.
        return new Stands(song.Seconds, seed: 4, loops: true)
            .Murmur(-5)
            .Add(song.In(Room.Hall, 0.1), -3)
            .Sing(Chant.Carousel, new(song.TimeOf(4, 0), Tempo, 12), 0)
            .Drum("x..o..x.x...x...", "..o.x..o..o.x.oo", new(0, Tempo, 20), -4)
            .Clap("x...x...x.x.x...", new(song.TimeOf(16, 0), Tempo, 4), -4)
            .Heard(echoes: 0.4);
    }
}
