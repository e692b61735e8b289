using Forge.Synth;

namespace Forge.Recipes;

/// <summary>The crowd in the long moments of a match: the walk-out, the other side's attack, goals.</summary>
sealed class CrowdMoments : SoundRecipe
{
    protected override string[] Uses => [Crowd];
    protected override Take[] Takes =>
    [
        new("crowd-walk-out", -20, WalkOut),
        new("crowd-rival", -25, Rival),
        new("crowd-goal", -13.5, () => Roar(11, seed: 23).Heard(0.5).FadingOut(3)),
        new("crowd-goal-late", -13, () => Celebration(Chant.Carousel, seed: 24)),
        new("crowd-goal-last", -13, () => Celebration(Chant.Rise, seed: 25)),
        new("crowd-goal-rival", -17, RivalGoal),
    ];

    static Mix WalkOut() => new Stands(26, seed: 21)
        .Murmur(-3)
        .Utter(Cry.Hurrah, 1200, Stands.Ebbing(0.2, 6), 3)
        .Applaud(6000, Stands.Ebbing(0, 13), -2)
        .Whistle(12, Stands.Ebbing(0.5, 9), -9)
        .Honk(2.1, 1.1, -7)
        .Sing(Chant.Harbour, new(6, 108, 8), 0)
        .Drum("x...x...x...x.o.", "....o.......o.oo", new(6, 108, 8), -5)
        .Heard();

    /// <summary>The home crowd jeers while the visitors sing in their corner. Long enough for two plays in a row, which share it.</summary>
    static Mix Rival() => new Stands(50, seed: 22)
        .Murmur(0, unrest: 0.4f)
        .Utter(Cry.Boo, 300, Stands.Ebbing(0.5, 7), -3)
        .Whistle(30, Stands.Ebbing(0.3, 9), -9)
        .Sing(Chant.Visitors, new(7, 120, 8), -3)
        .Drum("x.....x.x...x...", "................", new(7, 120, 16), -7)
        .Utter(Cry.Boo, 250, Stands.Ebbing(27, 34), -4)
        .Whistle(20, Stands.Ebbing(26, 45), -11)
        .Heard();

    /// <summary>One shout from every throat, then many more, and applause as the voices tire.</summary>
    static Stands Roar(double seconds, int seed) => new Stands(seconds, seed)
        .Utter(Cry.Cheer, 1500, Stands.At(-0.1, 0.14), 1)
        .Utter(Cry.Hurrah, 3600, Stands.Ebbing(0.4, 9), 0)
        .Applaud(4500, dice => dice.Between(1.5f, 6) + dice.Between(0, 5), -8)
        .Whistle(14, Stands.Ebbing(1, 8), -13)
        .Honk(2.4, 1.2, -11);

    static Mix Celebration(Chant chant, int seed)
    {
        var together = new Stretch(6.5, 132, 4);
        return Roar(15, seed).Sing(chant, together, -3).Drum("x...x...x...x...", "..o...o...o...oo", together, -8).Heard(0.5).FadingOut(2);
    }

    /// <summary>The ground falls quiet, and the cheer comes from one far corner.</summary>
    static Mix RivalGoal() => new Stands(8, seed: 26)
        .Utter(Cry.Groan, 700, Stands.At(0.05, 0.12), -1)
        .Add(Roar(8, seed: 27).Heard(1).Filtered(Filter.LowPass(2400)), -2)
        .Whistle(14, Stands.Ebbing(2, 6), -13)
        .Heard(0.4)
        .FadingOut(2.5);
}
