namespace Forge.Synth;

/// <summary>A note of a tune. Its key counts semitones, with 69 for the A of 440 hertz; its start and its length count beats.</summary>
readonly record struct Note(int Key, double Start, double Beats)
{
    public static double PitchOf(double key) => 440 * Math.Pow(2, (key - 69) / 12);

    /// <summary>"C4" is the middle C; "F#5", "Bb3".</summary>
    public static int KeyOf(string name) => StepOf(name[..^1]) + 12 * (name[^1] - '0' + 1);

    /// <summary>Semitones above C of "A", "F#" or "Bb".</summary>
    public static int StepOf(string name) => "C D EF G A B".IndexOf(name[0]) + name[1..] switch { "#" => 1, "b" => -1, _ => 0 };
}

/// <summary>Notes one after the other, written as "D5:1.5 F#5:.5 A5 - |". A length in beats holds until the next is given,
/// "-" is a rest, and "|" must stand at the end of a bar of four beats.</summary>
sealed class Tune
{
    public const int BeatsInBar = 4;

    public List<Note> Notes { get; } = [];
    public double Beats { get; }

    public Tune(string written)
    {
        var length = 1.0;
        foreach (var word in written.Split((char[])[' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                if (Beats % BeatsInBar != 0) throw new ContentException($"a bar ends after {Beats} beats of the tune '{written}'");
                continue;
            }
            var parts = word.Split(':');
            if (parts.Length > 1) length = double.Parse(parts[1], CultureInfo.InvariantCulture);
            if (parts[0] != "-") Notes.Add(new(Note.KeyOf(parts[0]), Beats, length));
            Beats += length;
        }
    }
}
