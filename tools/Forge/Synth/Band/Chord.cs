namespace Forge.Synth;

/// <summary>
/// A chord by its name, such as "D", "F#m7" or "Asus": its root in semitones above C, and its notes in semitones above the root.
/// </summary>
sealed record Chord(int Root, int[] Steps)
{
    /// <summary>The deepest note of a bass guitar.</summary>
    const int LowestBassKey = 33;

    /// <summary>Chords with spaces between them.</summary>
    public static Chord[] Row(string names) => [.. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Named)];

    static Chord Named(string name)
    {
        var rootLetters = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        return new(Note.StepOf(name[..rootLetters]), name[rootLetters..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "sus" => [0, 5, 7],
            // The bass has the root, so the richer chords do without it.
            "7" => [4, 7, 10],
            "m7" => [3, 7, 10],
            "maj7" => [4, 7, 11],
            "add9" => [4, 7, 2],
            _ => throw new ContentException($"there is no chord '{name}'"),
        });
    }

    /// <summary>Its notes within the octave above a key, from low to high. All chords in one octave: the fingers hardly move.</summary>
    public int[] Above(int lowest) => [.. Steps.Select(step => KeyAbove(lowest, Root + step)).Order()];

    /// <summary>The root '1', third '3', fifth '5' or octave '8', as a bass plays it.</summary>
    public int BassKey(char degree) => KeyAbove(LowestBassKey, Root) + degree switch
    {
        '3' => Steps.First(step => step is >= 3 and <= 5),
        '5' => 7,
        '8' => 12,
        _ => 0,
    };

    static int KeyAbove(int lowest, int step) => lowest + ((step - lowest) % 12 + 12) % 12;
}
