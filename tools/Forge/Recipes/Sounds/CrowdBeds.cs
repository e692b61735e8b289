using Forge.Synth;

namespace Forge.Recipes;

/// <summary>The crowd under the plays. The game fades from one bed into any other, so each begins and ends in the same plain murmur,
/// and they differ in length and in what happens in between.</summary>
sealed class CrowdBeds : SoundRecipe
{
    const double Lufs = -20.5;

    protected override string[] Uses => [Crowd];
    protected override Take[] Takes =>
    [
        new("bed-restless", Lufs - 1, Restless),
        new("bed-drums", Lufs, Drums),
        new("bed-claps", Lufs, Claps),
        new("bed-chant-rise", Lufs, Rise),
        new("bed-chant-harbour", Lufs, Harbour),
        new("bed-chant-come-on", Lufs, ComeOn),
    ];

    static Mix Restless() => new Stands(19, seed: 11)
        .Murmur(0, unrest: 0.4f)
        .Utter(Cry.Hope, 250, Stands.Joining(6, 8), -1)
        .Applaud(700, Stands.Ebbing(9, 14), -6)
        .Whistle(4, Stands.Ebbing(3, 15), -14)
        .Heard();

    static Mix Drums() => new Stands(23, seed: 12)
        .Murmur(0)
        .Drum("x..o..x.x...x...", "..o.x..o..o.x.oo", new(2.5, 108, 8), -1)
        .Honk(13.2, 0.7, -10)
        .Heard();

    static Mix Claps()
    {
        var together = new Stretch(3, 138, 8);
        return new Stands(21, seed: 13)
            .Murmur(0)
            .Clap("x...x...x.x.x...", together, -1)
            .Drum("x...x...x.x.x...", "................", together, -6)
            .Utter(Cry.Hurrah, 200, Stands.At(17, 0.2), -1)
            .Heard();
    }

    static Mix Rise()
    {
        var together = new Stretch(3, 116, 8);
        return new Stands(24, seed: 14)
            .Murmur(0)
            .Sing(Chant.Rise, together, 2)
            .Drum("x...x...x...x.o.", "................", together, -5)
            .Applaud(400, Stands.Ebbing(19.5, 22), -8)
            .Heard();
    }

    static Mix Harbour()
    {
        var together = new Stretch(3.5, 100, 8);
        return new Stands(27, seed: 15).Murmur(0).Sing(Chant.Harbour, together, 2).Clap("....x.......x...", together, -7).Heard();
    }

    static Mix ComeOn()
    {
        var together = new Stretch(3, 126, 6);
        return new Stands(18, seed: 16)
            .Murmur(0)
            .Sing(Chant.ComeOn, together, 3)
            .Drum("x.......x.x.x...", "....o.......o.oo", together, -4)
            .Whistle(2, Stands.Ebbing(10, 16), -14)
            .Heard();
    }
}
