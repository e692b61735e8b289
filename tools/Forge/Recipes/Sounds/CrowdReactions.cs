using Forge.Synth;

namespace Forge.Recipes;

/// <summary>The crowd's short answers to what it sees. The game plays them well below full volume.</summary>
sealed class CrowdReactions : SoundRecipe
{
    const int Variants = 3;

    protected override string[] Uses => [Crowd];
    protected override Take[] Takes =>
    [
        new("crowd-miss", -16, Miss),
        .. Each("crowd-pleased", -13, Pleased),
        .. Each("crowd-rising", -11, Rising),
        .. Each("crowd-displeased", -13, Displeased),
    ];

    static IEnumerable<Take> Each(string name, double lufs, Func<int, Mix> make) =>
        Enumerable.Range(1, Variants).Select(variant => new Take($"{name}-{variant}", lufs, () => make(variant)));

    /// <summary>So close: a long falling "oh", and applause for the try.</summary>
    static Mix Miss() => new Stands(5.5, seed: 30)
        .Utter(Cry.Groan, 1200, Stands.At(0.03, 0.14), 0)
        .Applaud(900, dice => dice.Between(1.4f, 2.6f) + dice.Between(0, 2.6f), -12)
        .Heard(0.5);

    static Mix Pleased(int variant) => new Stands(3.6, seed: 30 + variant)
        .Utter(Cry.Call with { Pitch = 230 + 20 * variant }, 260, Stands.Ebbing(0.05, 1.6), 0)
        .Applaud(350 * variant, Stands.Ebbing(0.2, 3), -6 + variant)
        .Heard(0.5);

    /// <summary>A chance: the ground draws itself up.</summary>
    static Mix Rising(int variant) => new Stands(4.2, seed: 40 + variant)
        .Utter(Cry.Hope, 800, Stands.Joining(0, 1 + 0.25 * variant), -1)
        .Utter(Cry.Hurrah, 500, dice => dice.Between(0.5f, 1.4f) + dice.Between(0, 1.2f), 0)
        .Heard(0.5);

    static Mix Displeased(int variant) => new Stands(3.8, seed: 50 + variant)
        .Utter(variant == 1 ? Cry.Groan with { Pitch = 190, Bend = -5 } : Cry.Boo, 450, Stands.Ebbing(0.05, 1), 0)
        .Whistle(5 * variant, Stands.Ebbing(0.2, 2), -9)
        .Heard(0.5);
}
