using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>On Windows one function reads all of a window's messages, and another can step in front of it.</summary>
sealed unsafe partial class PointerTrack
{
    const int FunctionOfWindow = -4;
    const uint MouseMoved = 0x200, LeftPressed = 0x201, LeftReleased = 0x202;

    static nint usualFunction;

    static bool HearWindows()
    {
        usualFunction = SetFunction((nint)GetWindowHandle(), FunctionOfWindow, &ReadMessage);
        return usualFunction != 0;
    }

    /// <param name="place">Two short numbers. Left of the window and above it they are negative.</param>
    [UnmanagedCallersOnly]
    static nint ReadMessage(nint window, uint message, nint keys, nint place)
    {
        Deed? deed = message switch { LeftPressed => Deed.Press, LeftReleased => Deed.Release, MouseMoved => Deed.Move, _ => null };
        if (deed is { } done) Note(done, new((short)place, (short)(place >> 16)));
        return CallFunction(usualFunction, window, message, keys, place);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetFunction(nint window, int what, delegate* unmanaged<nint, uint, nint, nint, nint> function);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallFunction(nint function, nint window, uint message, nint keys, nint place);
}
