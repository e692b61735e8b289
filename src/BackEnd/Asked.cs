using System.Text.Json;

namespace BackEnd;

/// <summary>The arguments of a question. One that is missing or of the wrong kind is refused by its name.</summary>
readonly struct Asked(JsonElement arguments)
{
    public bool Has(string name) => arguments.ValueKind == JsonValueKind.Object && arguments.TryGetProperty(name, out _);

    /// <summary>Arguments inside the arguments.</summary>
    public Asked Within(string name) => new(Has(name) ? arguments.GetProperty(name) : default);

    public T Get<T>(string name) => (T)Get(name, typeof(T));

    public object Get(string name, Type type)
    {
        if (!Has(name)) throw Refusal.WrongArguments($"'{name}' is missing");
        var value = arguments.GetProperty(name);
        try { return value.Deserialize(type) ?? throw Refusal.WrongArguments($"'{name}' is empty"); }
        catch (JsonException) { throw Refusal.WrongArguments($"'{name}' cannot be {value}"); }
    }
}
