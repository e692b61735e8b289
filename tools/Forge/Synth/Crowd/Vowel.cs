namespace Forge.Synth;

/// <summary>The three lowest resonances of a mouth, in hertz.</summary>
readonly record struct Vowel(double First, double Second, double Third)
{
    /// <summary>
    /// "a" as in father, "e" as in bed, "i" as in see, "o" as in more, "u" as in boot; "l" is the tongue between two of them.
    /// </summary>
    public static Vowel Of(char letter) => letter switch
    {
        'a' => new(780, 1230, 2650),
        'e' => new(570, 1780, 2580),
        'i' => new(360, 2100, 2850),
        'o' => new(510, 880, 2500),
        'u' => new(380, 820, 2300),
        'l' => new(340, 1250, 2600),
        _ => throw new ContentException($"nobody can sing '{letter}'"),
    };

    public Vowel Towards(Vowel other, double part) =>
        new(double.Lerp(First, other.First, part), double.Lerp(Second, other.Second, part), double.Lerp(Third, other.Third, part));
}
