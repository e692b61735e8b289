using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Tells the player what is wrong.</summary>
static partial class Notice
{
    const string Title = "Touchline";
    const string MacScript = "display alert (item 1 of argv) message (item 2 of argv) as critical";
    const uint ErrorSign = 0x10;

    /// <summary>Off for a script, which could not click a message away.</summary>
    public static bool ShowsBoxes { get; set; } = true;

    /// <summary>In one line on the console.</summary>
    public static void Write(string fault) => Console.Error.WriteLine($"{Title}: {fault.ReplaceLineEndings(" ")}");

    /// <summary>For what keeps the game from starting, or ends it: on Windows and macOS nobody sees the console.</summary>
    public static void Show(string fault)
    {
        Write(fault);
        if (!ShowsBoxes) return;
        var sentence = char.ToUpperInvariant(fault[0]) + fault[1..];
        if (OperatingSystem.IsWindows()) ShowBox(0, sentence, Title, ErrorSign);
        if (OperatingSystem.IsMacOS()) ShowAlert(sentence);
    }

    static void ShowAlert(string sentence)
    {
        try
        {
            using var alert = Process.Start("osascript", ["-e", "on run argv", "-e", MacScript, "-e", "end run", Title, sentence]);
            alert.WaitForExit();
        }
        catch (Win32Exception) { }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBox(nint window, string text, string title, uint signs);
}
