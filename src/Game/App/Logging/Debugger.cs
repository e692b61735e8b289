using System.Runtime.CompilerServices;

namespace Game.App;

/// <summary>
/// The game's log. Each line has a tag that says which area it comes from; the tuning says which tags are printed and in which colour.
/// </summary>
public static class Debugger
{
    const string DefaultColor = "888888";

    static bool init;

    /// <summary>The master switch. Off, nothing is printed, errors included.</summary>
    public static bool DebugEnabled { get; set; }
    /// <summary>For a tag in here only the lines of these senders are printed.</summary>
    public static Dictionary<string, List<SceneObject>> LogInstances { get; } = [];
    public static List<string> EnabledTagsList { get; } = [];
    /// <summary>Six hexadecimal digits for each tag, whose case does not matter here.</summary>
    public static Dictionary<string, string> DebugColors { get; } = new(StringComparer.OrdinalIgnoreCase);

    public static void Log(string tag, object? message, SceneObject? sender = null) => Print(tag, message, sender, LogType.LOG);
    public static void LogWarning(string tag, object? message, SceneObject? sender = null) =>
        Print(tag, message, sender, LogType.LOG_WARNING);
    public static void LogError(string tag, object? message, SceneObject? sender = null) => Print(tag, message, sender, LogType.LOG_ERROR);

    public static void Log(string tag, [InterpolatedStringHandlerArgument(nameof(tag))] ref LogText message)
    {
        if (message.IsWanted) Log(tag, message.Finish());
    }

    public static bool IsShown(string tag)
    {
        if (!init) Init();
        return DebugEnabled && shouldShowMessage(tag);
    }

    static void Print(string tag, object? message, SceneObject? sender, LogType level)
    {
        if (!init) Init();
        if (DebugEnabled) innerLog(tag, message, level, sender);
    }

    public static void Init()
    {
        Engine.Log.Write("LOG", "Initializing debugger...");
        (Tuning.LoadOrNone<DebugTagsConfig>("DebugConfig/DebugTagsConfig") ?? new()).Init();
        Tuning.LoadOrNone<DebugTagsConfig>("DebugConfig/ProjectDebugTagsConfig")?.Init();
        init = true;
        Engine.Log.Write("LOG", "Debugger initialized successfully!");
    }

    static void innerLog(string tag, object? message, LogType level, SceneObject? sender)
    {
        if (!IsListened(tag, sender) || !shouldShowMessage(tag)) return;
        Engine.Log.Write(tag, buildLogMessage(tag, message), level switch
        {
            LogType.LOG_WARNING => LogLevel.Warning,
            LogType.LOG_ERROR => LogLevel.Error,
            _ => LogLevel.Message,
        });
    }

    /// <summary>Once anyone listens to single senders, a line with a sender needs one of them.</summary>
    static bool IsListened(string tag, SceneObject? sender)
    {
        if (LogInstances.Count == 0) return true;
        var senders = LogInstances.GetValueOrDefault(tag);
        if (sender is null && senders is null) return true;
        return sender is not null && senders?.Contains(sender) == true;
    }

    public static bool shouldShowMessage(string tag) => EnabledTagsList.Contains(tag);
    public static string GetColor(string tag) => DebugColors.GetValueOrDefault(tag, DefaultColor);
    public static string buildLogMessage(string tag, object? message) => $"<color=#{GetColor(tag)}>[{tag}] {message}</color>";
}
