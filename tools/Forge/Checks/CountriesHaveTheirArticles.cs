using System.Text.RegularExpressions;

namespace Forge.Checks;

/// <summary>
/// After a preposition a country needs its article ("contro la Spagna"), which a placeholder cannot bring. In German a club needs one too.
/// </summary>
sealed class CountriesHaveTheirArticles : Check
{
    const string Countries = "opposingclubname|winningteam|losingteam|teamname", Clubs = "clubname|offerclubname";

    static readonly Dictionary<string, Regex> faults = new()
    {
        ["German"] = After("an|auf|aus|bei|durch|für|gegen|hinter|in|mit|nach|neben|ohne|über|um|unter|von|vor|zu|zwischen",
            $"{Countries}|{Clubs}"),
        ["French"] = After("à|avec|chez|contre|dans|de|devant|en|entre|par|pour|sans|sur|vers", Countries),
        ["Portuguese"] = After("a|ante|até|com|contra|de|em|entre|para|perante|por|sem|sobre", Countries),
        ["Italian"] = After("a|con|contro|da|di|fra|in|per|senza|su|tra|verso", Countries),
    };

    public override IEnumerable<string> Faults() =>
        from file in Directory.EnumerateFiles(Content.PathOf("texts"), "*.csv")
        let table = Table.ReadFile(file).ToList()
        from row in table
        from cell in row.Cells.Index()
        let language = table[0].Cells[cell.Index]
        let fault = faults.GetValueOrDefault(language)?.Match(cell.Item)
        where fault is { Success: true }
        select $"{file}:{row.Line}: '{fault}' lacks an article in {language}: find a sentence without the preposition";

    static Regex After(string prepositions, string placeholders) =>
        new($@"\b({prepositions})\s\$({placeholders})\b", RegexOptions.IgnoreCase);
}
