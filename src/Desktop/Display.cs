using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Makes sure that there is a screen. The window library ends the whole program without a word when there is none.</summary>
static partial class Display
{
    public static void Check()
    {
        if (!OperatingSystem.IsLinux()) return;
        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(name))
            throw new ContentException("there is no screen (DISPLAY is not set). Without one, put \"xvfb-run -a\" before the command");
        if (!NativeLibrary.TryLoad("libX11.so.6", out _))
            throw new ContentException("the X11 library is missing: install the package libx11-6");
        // Never closed: a virtual screen restarts when its last program leaves, and the window would find it gone.
        if (Open(null) == 0) throw new ContentException($"the screen {name} does not answer");
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);
}
