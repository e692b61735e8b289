using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>Reads and writes the records of a play description. Every value is a text; a missing key counts as an empty one.
/// What cannot be read is a ContentException, and the whole play is refused.</summary>
public static class PlayRecord
{
    static readonly CultureInfo invariant = CultureInfo.InvariantCulture;

    extension(JsonObject record)
    {
        public string Text(string key) => record[key] switch
        {
            null => "",
            JsonValue value when value.GetValueKind() == JsonValueKind.String => value.GetValue<string>(),
            var other => other.ToJsonString(),
        };

        /// <summary>Whether there is anything at a key.</summary>
        public bool Says(string key) => record.Text(key) != "";

        public float Number(string key) =>
            float.TryParse(record.Text(key), NumberStyles.Float, invariant, out var number) && float.IsFinite(number)
                ? number
                : throw record.Unreadable(key, "a number");
        public float Number(string key, float fallback) => record.Says(key) ? record.Number(key) : fallback;
        public int Whole(string key) =>
            int.TryParse(record.Text(key), NumberStyles.Integer, invariant, out var number)
                ? number
                : throw record.Unreadable(key, "a whole number");
        public int Whole(string key, int fallback) => record.Says(key) ? record.Whole(key) : fallback;

        /// <summary>"True" or "False".</summary>
        public bool Flag(string key) =>
            bool.TryParse(record.Text(key), out var flag) ? flag : throw record.Unreadable(key, "True or False");
        public bool Flag(string key, bool fallback) => record.Says(key) ? record.Flag(key) : fallback;

        /// <summary>The lenient kind of flag: anything but "False" and nothing means yes.</summary>
        public bool IsYes(string key) => bool.TryParse(record.Text(key), out var flag) ? flag : record.Says(key);

        /// <summary>A member of an enumeration, as its name or its number.</summary>
        public T Choice<T>(string key) where T : struct, Enum =>
            Enum.TryParse<T>(record.Text(key), out var choice) && Enum.IsDefined(choice)
                ? choice
                : throw record.Unreadable(key, $"one of {string.Join(", ", Enum.GetNames<T>())}");

        public Vector3 Vector(string key) => Read(record, key, ParseVector3, "a place such as (1.5, 0.0, -12.3)");
        public Quaternion Rotation(string key) => Read(record, key, ParseQuaternion, "a rotation such as (0.0, 1.0, 0.0, 0.0)");

        /// <summary>The records in a list. A missing list is an empty one.</summary>
        public IEnumerable<JsonObject> Records(string key) => record[key] switch
        {
            JsonArray list => list.Select(item => item as JsonObject ?? throw record.Unreadable(key, "a list of records")),
            _ => [],
        };

        public ContentException Unreadable(string key, string needed) => new($"\"{key}\" must be {needed}, not \"{record.Text(key)}\"");
    }

    static T Read<T>(JsonObject record, string key, Func<string, T> parse, string needed)
    {
        try { return parse(record.Text(key)); }
        catch (FormatException) { throw record.Unreadable(key, needed); }
    }

    public static Vector3 ParseVector3(string text) => new(Numbers(text, 3));

    /// <summary>Descriptions hold rotations with one decimal place, so the length must be put right.</summary>
    public static Quaternion ParseQuaternion(string text)
    {
        var rotation = new Vector4(Numbers(text, 4)).AsQuaternion();
        return rotation.LengthSquared() > 0 ? Quaternion.Normalize(rotation) : Quaternion.Identity;
    }

    /// <summary>Reads the numbers between the first and the last character, which are taken for brackets without a check.</summary>
    static float[] Numbers(string text, int count)
    {
        if (text.Length < 2) throw new FormatException();
        var pieces = text[1..^1].Split(',');
        if (pieces.Length < count) throw new FormatException();
        float[] numbers = [.. pieces.Take(count).Select(piece => float.Parse(piece, invariant))];
        return numbers.All(float.IsFinite) ? numbers : throw new FormatException();
    }

    /// <summary>With one decimal place, as descriptions hold places: (1.5, 0.0, -12.3).</summary>
    public static string ToPlayText(this Vector3 vector) => $"({Short(vector.X)}, {Short(vector.Y)}, {Short(vector.Z)})";
    public static string ToPlayText(this Quaternion rotation) =>
        $"({Short(rotation.X)}, {Short(rotation.Y)}, {Short(rotation.Z)}, {Short(rotation.W)})";

    /// <summary>In full precision.</summary>
    public static string QuaternionToString(Quaternion rotation) =>
        $"({rotation.X.ToPlayText()},{rotation.Y.ToPlayText()},{rotation.Z.ToPlayText()},{rotation.W.ToPlayText()})";

    public static string ToPlayText(this float number) => number.ToString("0.#######", invariant);
    public static string ToPlayText(this bool flag) => flag ? "True" : "False";

    /// <summary>Adding 0 turns a minus zero into a plain one.</summary>
    static string Short(float number) => (MathF.Round(number, 1) + 0f).ToString("0.0", invariant);
}
