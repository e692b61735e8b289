using System.Runtime.InteropServices;
using System.Text;

namespace Tests.Journeys;

/// <summary>Sets up a screen as its owner's desktop would.</summary>
static unsafe partial class Screens
{
    const int UsualDensity = 96;
    /// <summary>The screen's own numbers for the name of its settings, and for texts.</summary>
    const nint Settings = 23, Text = 31;

    /// <summary>How large windows shall show everything. It counts for windows that are opened from now on.</summary>
    public static void Scale(string name, int scale)
    {
        var screen = Open(name);
        var text = Encoding.ASCII.GetBytes($"Xft.dpi:\t{scale * UsualDensity}\n");
        fixed (byte* first = text) Change(screen, RootOf(screen), Settings, Text, 8, 0, first, text.Length);
        Close(screen);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string name);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootOf(nint screen);

    [LibraryImport("libX11.so.6", EntryPoint = "XChangeProperty")]
    private static partial int Change(nint screen, nint window, nint name, nint type, int bits, int mode, byte* values, int count);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Close(nint screen);
}
