using System.Text.Json;

namespace Forge.Checks;

/// <summary>Each language of the text tables can be chosen in the settings, and the events speak it too.</summary>
sealed class LanguagesAreComplete : Check
{
    static readonly string tables = Content.PathOf("texts"), events = Content.PathOf("account/challenges.json");

    public override IEnumerable<string> Faults()
    {
        foreach (var language in Texts.Languages.Where(language => LanguageChoice.All.All(choice => choice.Texts != language)))
            yield return $"{tables}/common.csv:1: nobody can choose {language}: add it, with its flag, to {nameof(LanguageChoice)}";
        foreach (var choice in LanguageChoice.All.Where(choice => !Texts.Languages.Contains(choice.Texts)))
            yield return $"{tables}/common.csv:1: there is no column {choice.Texts}, which {nameof(LanguageChoice)} has for {choice.Name}";
        foreach (var choice in LanguageChoice.All.Where(choice => !Texts.Has($"K_{choice.Name}")))
            yield return $"{tables}/common.csv:1: there is no text K_{choice.Name}, the name of a language";
        var pictures = Picture.Names.ToHashSet();
        foreach (var choice in LanguageChoice.All.Where(choice => !pictures.Contains(choice.Flag)))
            yield return $"{nameof(LanguageChoice)}: there is no picture {choice.Flag}, the flag of {choice.Name}";
        var lines = File.ReadAllLines(events);
        var options = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip };
        foreach (var texts in TextsIn(JsonDocument.Parse(string.Join('\n', lines), options).RootElement))
        {
            var first = texts.EnumerateObject().First().Value.GetString()!;
            foreach (var language in Texts.Languages.Where(language => !texts.TryGetProperty(language, out _)))
                yield return $"{events}:{Array.FindIndex(lines, line => line.Contains(first)) + 1}: {language} is missing";
        }
    }

    /// <summary>Whatever has a text in one language.</summary>
    static IEnumerable<JsonElement> TextsIn(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Array => element.EnumerateArray().SelectMany(TextsIn),
        JsonValueKind.Object when Texts.Languages.Any(language => element.TryGetProperty(language, out _)) => [element],
        JsonValueKind.Object => element.EnumerateObject().SelectMany(part => TextsIn(part.Value)),
        _ => [],
    };
}
