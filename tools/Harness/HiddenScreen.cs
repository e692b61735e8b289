using System.ComponentModel;
using System.Diagnostics;

namespace Engine.Testing;

/// <summary>One screen that nobody sees, for all the windows that this program has opened by others.</summary>
public static class HiddenScreen
{
    /// <summary>For the variable DISPLAY. Only Linux has such screens: elsewhere the windows are seen.</summary>
    public static string? Name => field ??= OperatingSystem.IsLinux() ? Open() : null;

    /// <summary>Starts Xvfb, which chooses a free display number itself.</summary>
    static string Open()
    {
        var start = new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x1100x24 -nolisten tcp -noreset");
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        try
        {
            var screen = Process.Start(start)!;
            AppDomain.CurrentDomain.ProcessExit += (_, _) => screen.Kill();
            return $":{screen.StandardOutput.ReadLine()}";
        }
        catch (Win32Exception)
        {
            throw new ContentException("Xvfb is missing, and journeys need it: install the package xvfb, or run ./test");
        }
    }
}
