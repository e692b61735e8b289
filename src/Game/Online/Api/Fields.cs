using System.Globalization;
using System.Text.Json;

namespace Game.Online;

/// <summary>A part of the game server's answer, read leniently: what is absent is no text, 0, false or empty.</summary>
public readonly struct Fields(JsonElement json)
{
    /// <summary>The longest list that a server sends is that of a league's members.</summary>
    const int MostItems = 500;

    public static Fields Parse(string text) => new(JsonElement.Parse(text));

    /// <exception cref="JsonException">This is there, and no object.</exception>
    public Fields this[string key] => json.ValueKind switch
    {
        JsonValueKind.Object => json.TryGetProperty(key, out var value) ? new(value) : default,
        JsonValueKind.Undefined or JsonValueKind.Null => default,
        _ => throw new JsonException($"\"{key}\" is looked for in a value of the kind {json.ValueKind}"),
    };

    public bool IsArray => json.ValueKind == JsonValueKind.Array;
    public bool IsObject => json.ValueKind == JsonValueKind.Object;
    public string Json => json.GetRawText();

    /// <summary>Empty for an object or an array.</summary>
    public string? TextOrNone => json.ValueKind switch
    {
        JsonValueKind.Undefined or JsonValueKind.Null => null,
        JsonValueKind.Object or JsonValueKind.Array => "",
        JsonValueKind.String => Unescaped(),
        _ => Json,
    };

    public string Text => TextOrNone ?? "";
    public int Whole => int.TryParse(Text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;
    public float Number => float.TryParse(Text, CultureInfo.InvariantCulture, out var number) ? number : 0;
    public bool Flag => Text != "" && !Text.Equals("false", StringComparison.OrdinalIgnoreCase);
    public Vector3 Vector => new(this["x"].Number, this["y"].Number, this["z"].Number);
    public Quaternion Rotation => new(Vector, this["w"].Number);

    /// <summary>None unless this is an array. Of one that is far too long, the first ones.</summary>
    public IEnumerable<Fields> Items => IsArray ? json.EnumerateArray().Take(MostItems).Select(item => new Fields(item)) : [];
    /// <summary>None unless this is an object.</summary>
    public IEnumerable<(string Key, Fields Value)> Members =>
        IsObject ? json.EnumerateObject().Select(member => (member.Name, new Fields(member.Value))) : [];

    /// <summary>The members as texts. A list stands there as its JSON text.</summary>
    public Dictionary<string, string> Texts => Members.DistinctBy(member => member.Key)
        .ToDictionary(member => member.Key, member => member.Value.IsArray ? member.Value.Json : member.Value.Text);

    public Fields MustBeArray() => IsArray ? this : throw new JsonException("the answer is no array");
    public Fields MustBeObject() => IsObject ? this : throw new JsonException("the answer is no object");

    /// <summary>Reads an enum by a member's exact name. An absent value gives the first member.</summary>
    public T Member<T>() where T : struct, Enum => TextOrNone switch
    {
        null => default,
        var name when Enum.IsDefined(typeof(T), name) => Enum.Parse<T>(name),
        var name => throw new JsonException($"\"{name}\" is no {typeof(T).Name}"),
    };

    string Unescaped()
    {
        try { return json.GetString()!; }
        catch (InvalidOperationException error) { throw new JsonException("a text holds half a character", error); }
    }
}
