using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Game.Services;

/// <summary>Puts title data, which comes as texts, into the settings of a class.</summary>
public static class PlayfabValues
{
    const string LogTag = "PLAYFAB";

    public static Signal OnConfigLoadedCallback = new();

    /// <summary>Fills the public static fields whose names are keys.</summary>
    public static void SetGameConfig(Type valuesType, Dictionary<string, string> parameters)
    {
        foreach (var field in valuesType.GetFields(BindingFlags.Public | BindingFlags.Static))
            Apply(field.Name, field.FieldType, parameters, value => field.SetValue(null, value));
        OnConfigLoadedCallback.Raise();
        Debugger.Log(LogTag, $"[{valuesType.Name}] LOADED");
    }

    /// <summary>A text that cannot be read leaves the value as it is.</summary>
    internal static void Apply(string name, Type type, Dictionary<string, string> parameters, Action<object> set)
    {
        var text = parameters.GetValueOrDefault(name);
        try { if (text is not null) set(GetValue(type, text)); }
        catch (Exception error) when (error is FormatException or OverflowException or JsonException or ArgumentException)
        {
            Debugger.LogWarning(LogTag, $"{name} keeps its value: '{text}' is no {type.Name}");
            return;
        }
        Debugger.Log(LogTag, $"{name} - {type.Name} - {text}");
    }

    public static object GetValue(Type type, string value)
    {
        if (type == typeof(float)) return Say("Parseamos float.", float.Parse(value, CultureInfo.InvariantCulture));
        if (type == typeof(int)) return Say("Parseamos int.", int.Parse(value, CultureInfo.InvariantCulture));
        if (type == typeof(string)) return Say("Parseamos string.", value);
        if (type == typeof(bool)) return Say("Parseamos bool.", bool.Parse(value));
        if (type == typeof(int[])) return Say("Parseamos int[].", Table<int>(value));
        if (type == typeof(float[])) return Table<float>(value);
        Debugger.LogError(LogTag, $"TIPO NO RECONOCIDO: {type.Name}");
        return value;
    }

    static T[] Table<T>(string text) =>
        JsonSerializer.Deserialize<T[]>(text) is { Length: > 0 } table ? table : throw new FormatException("a table needs a value");

    static object Say(string line, object value)
    {
        Debugger.Log(LogTag, line);
        return value;
    }
}
