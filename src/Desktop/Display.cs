using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Makes sure that there is a screen. The window library ends the whole program without a word when there is none.</summary>
static partial class Display
{
    public static void Check()
    {
        if (!OperatingSystem.IsLinux()) return;
        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(name)) throw new ContentException("there is no screen to open a window on (DISPLAY is not set). Without one, start it with: xvfb-run -a ./play");
        if (!NativeLibrary.TryLoad("libX11.so.6", out _)) throw new ContentException("the X11 library is missing: install the package libx11-6");
        var display = Open(null);
        if (display == 0) throw new ContentException($"the screen {name} does not answer");
        // The connection stays open. A hidden screen restarts when its last one closes, and would turn the window away meanwhile.
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);
}
