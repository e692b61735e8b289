using System.Text.Json;

namespace Game.Services;

/// <summary>Reads answers of the account service into records.
/// Keys are the records' names, letter for letter; what is missing keeps its default.</summary>
static class ServiceJson
{
    public static T? Read<T>(this JsonElement answer) where T : class => answer.Deserialize<T>();

    /// <summary>Some answers hold JSON inside a text. One that is none reads as an empty record.</summary>
    public static T ReadText<T>(string text) where T : class, new()
    {
        try { return JsonSerializer.Deserialize<T>(text) ?? new(); }
        catch (JsonException) { return new(); }
    }

    public static Dictionary<string, string> Texts(this JsonElement answer) => answer.Read<Dictionary<string, string>>() ?? [];
}
