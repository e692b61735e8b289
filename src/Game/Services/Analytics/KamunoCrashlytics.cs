namespace Game.Services;

/// <summary>The crash log. Code that catches what it did not expect hands it over here with a few values, and goes on.</summary>
public static class KamunoCrashlytics
{
    /// <summary>A marker that code sets to say how far it got. It is sent with the next message.</summary>
    public static int debugFlag { get; private set; }
    public static bool autoReset { get; set; } = true;

    static readonly HashSet<string> recorded = [];
    static IRecords? records;

    /// <summary>From here on every exception that is caught and logged is recorded too, whoever catches it. Null ends that.</summary>
    public static void RecordTo(IRecords? file)
    {
        Engine.Log.Written -= Record;
        recorded.Clear();
        records = file;
        if (file is not null) Engine.Log.Written += Record;
    }

    public static void IncreaseFlag() => debugFlag++;
    public static void ResetFlag() => debugFlag = 0;

    public static void Log(Exception exception, string? msg, params object?[]? values)
    {
        var text = FormatMsg(msg ?? exception.Message, values);
        Note(text);
        LogException(exception, text);
    }

    public static void LogMsg(string msg, params object?[]? values) => Note(FormatMsg(msg, values));

    public static void LogKey(Exception exception, string key, string value)
    {
        SetKey(key, value);
        LogException(exception, $"[{key}] {value}");
    }

    public static void LogKeys<TValue>(Exception exception, Dictionary<string, TValue> pairs)
    {
        foreach (var (key, value) in pairs) SetKey(key, $"{value}");
        LogException(exception, string.Join(", ", pairs));
    }

    public static void LogException(Exception exception, string? msg = null) => Engine.Log.Error(msg ?? exception.Message, exception);

    /// <summary>A fault in frame code comes again in every frame, and is recorded once.</summary>
    static void Record(LogLine line)
    {
        if (line.Error?.ToString() is not { } fault) return;
        lock (recorded)
            if (!recorded.Add(fault)) return;
        records?.Add("exception", new() { ["text"] = fault, ["where"] = line.PlainText });
    }

    public static void LogID(string ID)
    {
        records?.Add("user", new() { ["id"] = ID });
        Engine.Log.Write("CRASHLYTICS", $"[CRASHLYTICS] New user ID: {ID}", LogLevel.Warning);
    }

    public static string FormatMsg(string msg, params object?[]? values)
    {
        var text = values is null ? msg : $"[{msg}]\n[STATUS]:{string.Concat(values.Select(value => $"\n{{{value ?? "NULL!"}}}"))}";
        if (debugFlag == 0) return text;
        text += $"\nDEBUG FLAG: {debugFlag}";
        if (autoReset) ResetFlag();
        return text;
    }

    static void Note(string text) => records?.Add("line", new() { ["text"] = text });
    static void SetKey(string key, string value) => records?.Add("key", new() { ["key"] = key, ["value"] = value });
}
