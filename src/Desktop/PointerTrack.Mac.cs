using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>On macOS the window library's view has a method for each kind of message, and methods can be exchanged.</summary>
sealed unsafe partial class PointerTrack
{
    const string ObjectLibrary = "/usr/lib/libobjc.A.dylib";

    static delegate* unmanaged<nint, nint, nint, void> usualPress, usualDrag, usualRelease;

    static bool HearMac()
    {
        var view = FindClass("GLFWContentView");
        if (view == 0) return false;
        usualPress = SetMethod(FindMethod(view, FindName("mouseDown:")), &Press);
        usualDrag = SetMethod(FindMethod(view, FindName("mouseDragged:")), &Drag);
        usualRelease = SetMethod(FindMethod(view, FindName("mouseUp:")), &Release);
        return true;
    }

    // Once the usual method has run, the window library knows the place.

    [UnmanagedCallersOnly]
    static void Press(nint view, nint name, nint message)
    {
        usualPress(view, name, message);
        Note(Deed.Press, Points.MouseInPixels);
    }

    [UnmanagedCallersOnly]
    static void Drag(nint view, nint name, nint message)
    {
        usualDrag(view, name, message);
        Note(Deed.Move, Points.MouseInPixels);
    }

    [UnmanagedCallersOnly]
    static void Release(nint view, nint name, nint message)
    {
        usualRelease(view, name, message);
        Note(Deed.Release, Points.MouseInPixels);
    }

    [LibraryImport(ObjectLibrary, EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindClass(string name);

    [LibraryImport(ObjectLibrary, EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindName(string name);

    [LibraryImport(ObjectLibrary, EntryPoint = "class_getInstanceMethod")]
    private static partial nint FindMethod(nint type, nint name);

    /// <summary>Returns what the method did so far.</summary>
    [LibraryImport(ObjectLibrary, EntryPoint = "method_setImplementation")]
    private static partial delegate* unmanaged<nint, nint, nint, void> SetMethod(
        nint method, delegate* unmanaged<nint, nint, nint, void> body);
}
