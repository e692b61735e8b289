using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop.Gpu;

/// <summary>Keeps the window library's warnings for our own messages. It would print them among the game's lines.</summary>
static unsafe class NativeLog
{
    /// <summary>The window library's numbers for "no OpenGL", "not this version" and "not these colours".</summary>
    static readonly string[] driverErrors = ["65542", "65543", "65545"];

    public static string LastWarning { get; private set; } = "no reason given";
    /// <summary>While the window is being opened. The library would crash right after it has told that there is no driver.</summary>
    public static bool IsOpening { get; set; }

    public static void Catch()
    {
        SetTraceLogLevel(TraceLogLevel.Warning);
        SetTraceLogCallback(&Keep);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Keep(int level, sbyte* text, sbyte* values)
    {
        LastWarning = Logging.GetLogMessage((nint)text, (nint)values).Trim();
        if (!IsOpening || !driverErrors.Any(LastWarning.Contains)) return;
        var advice = OperatingSystem.IsLinux() ? ", or libgl1-mesa-dri to draw without a card" : "";
        var fault = $"there is no graphics driver with OpenGL 3.3 ({LastWarning.Split("Description: ")[^1]}). "
            + $"Install the one of your graphics card{advice}.";
        Log.Write(Logbook.StartTag, fault, LogLevel.Error);
        Notice.Show(fault);
        Environment.Exit(1);
    }
}
