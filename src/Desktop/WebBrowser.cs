using System.ComponentModel;
using System.Diagnostics;

namespace Desktop;

/// <summary>The system's own browser.</summary>
static class WebBrowser
{
    public static void Open(Uri link)
    {
        try { Process.Start(new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Win32Exception error) { Log.Write("LINK", $"{link} could not be opened: {error.Message}", LogLevel.Warning); }
    }
}
