using System.Text.Json;

namespace Game.Online;

/// <summary>A record that the game server sends or is sent.</summary>
public abstract class KamunoAPIBaseMessage
{
    /// <summary>The text that it was read from.</summary>
    public string OriginalData { get; private set; } = "";

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string json) where T : KamunoAPIBaseMessage, new()
    {
        var message = new T();
        message.FromJSON(json);
        return message;
    }

    /// <summary>Empty for a record that is only read.</summary>
    public virtual string ToJSON() => "";

    public void FromJSON(string json)
    {
        OriginalData = json;
        Take(Fields.Parse(json));
    }

    protected virtual void Take(Fields answer) { }

    public static string DictionaryToJSON(IEnumerable<KeyValuePair<string, string>> dict) => Braced(dict, Quoted);

    /// <summary>A value that is a JSON array is written as one.</summary>
    public static string DictionaryTokeyValueJSONArray(IEnumerable<KeyValuePair<string, string>>? dict) =>
        Braced(dict ?? [], value => IsArray(value) ? value : Quoted(value));

    public static string Quoted(string? text) =>
        $"\"{JsonEncodedText.Encode(text ?? "", System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping)}\"";

    static string Braced(IEnumerable<KeyValuePair<string, string>> dict, Func<string, string> write) =>
        $"{{{string.Join(',', dict.Select(pair => $"{Quoted(pair.Key)}:{write(pair.Value)}"))}}}";

    static bool IsArray(string? text)
    {
        try { return text is ['[', ..] && Fields.Parse(text).IsArray; }
        catch (JsonException) { return false; }
    }
}
