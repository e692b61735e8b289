namespace Forge.Synth;

/// <summary>What many people utter, each in his own way: about so long and so high, ending some semitones above its start.</summary>
/// <param name="Words">Pairs of vowels to choose from; the mouth moves from the first to the second.</param>
sealed record Cry(double Seconds, double Pitch, double Bend, double BendSpread, double Force, string Words)
{
    public static readonly Cry
        Syllable = new(0.28, 150, 0, 3, 0.25, "la le lo ai ou ea oa ie ua"),
        Call = new(0.75, 270, -3, 3, 0.8, "ao ei oa ea ou"),
        Hope = new(1.2, 215, 5, 1.5, 0.55, "uo oa oo"),
        Cheer = new(1.9, 325, -2, 2, 1, "ea ea ie aa oa"),
        Hurrah = new(1.1, 305, -1, 4, 0.95, "ea ae oa ei ao"),
        Groan = new(1.7, 240, -8, 1.5, 0.5, "oo ao ou"),
        Boo = new(1.6, 155, -2, 1, 0.45, "uu uu ou");

    public float[] By(DiceCup dice)
    {
        var fan = new Fan(dice, Force);
        var seconds = Seconds * dice.Between(0.6f, 1.4f);
        var pitch = Pitch * Math.Pow(2, dice.Around(0.27)) * fan.Smallness * fan.Smallness;
        var bend = Bend + dice.Around(BendSpread);
        var word = dice.Pick(Words.Split(' '));
        return fan.Utter(seconds, time =>
        {
            var part = time / seconds;
            // A voice swings up into its pitch, is soon at its loudest, and runs out of breath.
            var semitones = bend * part - 3 * Force * Math.Exp(-time / 0.07);
            var level = Math.Pow(Math.Max(0, Math.Sin(Math.PI * Math.Sqrt(part))), 0.7);
            return new(pitch * Math.Pow(2, semitones / 12), Vowel.Of(word[0]).Towards(Vowel.Of(word[1]), Math.Min(1, 2 * part)), level);
        });
    }
}
