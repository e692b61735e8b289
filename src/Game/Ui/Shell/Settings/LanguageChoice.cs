namespace Game.Ui.Shell;

/// <summary>An entry in the list of languages.</summary>
/// <param name="Flag">The picture of a nation's flag.</param>
/// <param name="Texts">The column of the text tables, which is also what is stored.</param>
public sealed record LanguageChoice(string Name, string Flag, string Texts)
{
    public static IReadOnlyList<LanguageChoice> All { get; } =
    [
        new("Spanish", "175", "Spanish"), new("English", "62", "English"), new("German", "75", "German"), new("French", "71", "French"),
        new("Portuguese", "151", "Portuguese"), new("Italian", "95", "Italian"), new("Brazilian", "28", "Portuguese"),
    ];

    /// <summary>Its place in the list, or -1.</summary>
    public static int PlaceOf(string name) => All.Select(choice => choice.Name).ToList().IndexOf(name);
}
