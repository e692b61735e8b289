using System.ComponentModel;
using System.Diagnostics;

namespace Desktop;

/// <summary>Shows a notice through the desktop's own notifier. The text holds the player's name, so it is never part of a script.</summary>
static class Notifier
{
    const string MacScript = "display notification (item 2 of argv) with title (item 1 of argv)";
    const string WindowsScript = """
        Add-Type -AssemblyName System.Windows.Forms, System.Drawing
        $tray = New-Object System.Windows.Forms.NotifyIcon -Property @{ Icon = [System.Drawing.SystemIcons]::Information; Visible = $true }
        $tray.ShowBalloonTip(8000, $env:NOTICE_TITLE, $env:NOTICE_TEXT, 'None')
        Start-Sleep 9
        $tray.Dispose()
        """;

    public static void Show(string title, string text)
    {
        var start = Command(title, text);
        start.CreateNoWindow = true;
        try { Process.Start(start)?.Dispose(); }
        catch (Win32Exception error) { Loop.Post(() => Log.Write("NOTIFICATION", $"this desktop has no notifier: {error.Message}")); }
    }

    static ProcessStartInfo Command(string title, string text)
    {
        if (OperatingSystem.IsWindows())
            return new("powershell", ["-NoProfile", "-Command", WindowsScript])
            {
                Environment = { ["NOTICE_TITLE"] = title, ["NOTICE_TEXT"] = text },
            };
        if (OperatingSystem.IsMacOS())
            return new("osascript", ["-e", "on run argv", "-e", MacScript, "-e", "end run", title, text]);
        // Linux's notifiers read the text as markup.
        return new("notify-send", [$"--app-name={title}", "--", title, text.Replace("&", "&amp;").Replace("<", "&lt;")]);
    }
}
