namespace Forge;

/// <summary>What was written after the command's name: words, and options such as "--seed 4" or "--quiet".</summary>
sealed class Arguments(string[] words)
{
    /// <summary>Words that belong to no option.</summary>
    public IReadOnlyList<string> Plain { get; } =
        [.. words.Where((word, i) => !word.StartsWith("--") && (i == 0 || !words[i - 1].StartsWith("--")))];

    public bool Has(string option) => words.Contains($"--{option}");

    public string? Text(string option)
    {
        var at = Array.IndexOf(words, $"--{option}");
        return at < 0 ? null : at + 1 < words.Length ? words[at + 1] : throw new ContentException($"--{option} needs a value");
    }

    public int Number(string option, int fallback) =>
        Text(option) is { } text ? Whole(text, $"--{option} needs a whole number") : fallback;

    /// <summary>The first plain word as a number: "forge seasons 10".</summary>
    public int Count(int fallback) =>
        Plain.Count > 0 ? Whole(Plain[0], "a number is needed") : fallback;

    static int Whole(string text, string need) =>
        int.TryParse(text, out var number) ? number : throw new ContentException($"{need}, not '{text}'");
}
