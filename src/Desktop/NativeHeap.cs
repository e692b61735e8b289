using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// The memory that Skia and the graphics driver take for themselves. Left alone, Linux's C library keeps whatever they free, in a heap for
/// each thread: after ten matches that is more than they use. Other systems give it back by themselves.
/// </summary>
static unsafe class NativeHeap
{
    /// <summary>The numbers of the library's settings.</summary>
    const int SpareAtTop = -1, OwnPagesFrom = -3, MostHeaps = -8;
    /// <summary>A block from this size on goes back to the system as soon as it is freed.</summary>
    const int LargeBlockBytes = 512 << 10;
    const int SpareBytes = 8 << 20;
    const int Heaps = 2;

    static readonly TimeSpan betweenTidyings = TimeSpan.FromSeconds(1);
    static Timer? tidying;

    /// <summary>Call it before threads are started.</summary>
    public static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library)) return;
        if (!NativeLibrary.TryGetExport(library, "mallopt", out var set)) return;
        if (!NativeLibrary.TryGetExport(library, "malloc_trim", out var trim)) return;
        Set(MostHeaps, Heaps);
        Set(OwnPagesFrom, LargeBlockBytes);
        Set(SpareAtTop, SpareBytes);
        Scenes.Released += () => Task.Run(GiveBack);
        // Menus free much between two changes of scene. A match frees little, and no frame of it should wait for the heap.
        tidying = new(_ => { if (Camera.Shown.Count == 0) GiveBack(); }, null, betweenTidyings, betweenTidyings);

        void Set(int setting, int value) => ((delegate* unmanaged<int, int, int>)set)(setting, value);

        void GiveBack()
        {
            GC.WaitForPendingFinalizers();
            ((delegate* unmanaged<nuint, int>)trim)(0);
        }
    }
}
