using System.Text.Json;

namespace BackEnd;

/// <summary>Reads what authors wrote for the service.</summary>
static class TitleFile
{
    static readonly JsonSerializerOptions options = new() { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static T Read<T>(string name)
    {
        var file = Content.PathOf(name);
        try { return JsonSerializer.Deserialize<T>(File.ReadAllText(file), options)!; }
        catch (JsonException error) { throw new ContentException($"{file}:{error.LineNumber + 1}: {error.Message}"); }
    }
}
