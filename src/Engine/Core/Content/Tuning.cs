using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Records of values that a designer tunes, one file each in content/tuning. All who ask for a name share one record.</summary>
public static class Tuning
{
    static readonly Dictionary<string, object> known = [];
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter(), new ContentValues() },
    };

    public static T Load<T>(string name) where T : class =>
        LoadOrNone<T>(name) ?? throw new ContentException($"there is no {FileOf(name)}");

    public static T? LoadOrNone<T>(string name) where T : class
    {
        if (known.TryGetValue(name, out var record)) return (T)record;
        if (!File.Exists(FileOf(name))) return null;
        try { return (T)(known[name] = JsonSerializer.Deserialize<T>(File.ReadAllText(FileOf(name)), options)!); }
        catch (JsonException error) { throw new ContentException($"{FileOf(name)}:{error.LineNumber + 1}: {error.Message}"); }
    }

    static string FileOf(string name) => Content.PathOf($"tuning/{name}.json");

    /// <summary>What the game changed in a record while it ran is gone with a fresh start.</summary>
    [OnRestart]
    static void Forget() => known.Clear();

    /// <summary>Colours, curves, vectors and the like are written as in scenes.</summary>
    sealed class ContentValues : JsonConverterFactory
    {
        public override bool CanConvert(Type type) => Values.IsOwn(type);
        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
            (JsonConverter)Activator.CreateInstance(typeof(Reader<>).MakeGenericType(type))!;

        sealed class Reader<T> : JsonConverter<T>
        {
            public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
            {
                var text = reader.GetString() ?? "";
                try { return (T)Values.Read(type, text)!; }
                catch (Exception error) when (error is FormatException or ContentException)
                {
                    throw new JsonException($"\"{text}\": {error.Message}");
                }
            }

            public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
                throw new NotSupportedException("tuning is only read");
        }
    }
}
