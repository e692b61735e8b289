namespace Engine.Interface;

/// <summary>
/// Pixels that are kept because making them again takes time. All of them together have a share of memory that grows with the window:
/// when it is used up, those not shown for the longest time go first.
/// </summary>
abstract class HeldImage : IDisposable
{
    const long LeastShareBytes = 40L << 20, MostShareBytes = 320L << 20;
    /// <summary>The share holds the whole window this many times.</summary>
    const int WindowsInShare = 20;
    const int BytesOfPixel = 4;

    static readonly List<HeldImage> all = [];
    static long allBytes;

    readonly long bytes;
    int shownIn = Clock.FrameNumber;

    protected HeldImage(SKSizeI pixels)
    {
        bytes = (long)BytesOfPixel * pixels.Width * pixels.Height;
        allBytes += bytes;
        while (allBytes > ShareBytes && Oldest() is { } oldest) oldest.Dispose();
        all.Add(this);
    }

    /// <summary>It was disposed, by its owner or to make room, and has to be made again.</summary>
    public bool IsGone { get; private set; }

    static long ShareBytes =>
        Math.Clamp((long)(Window.Size.X * Window.Size.Y) * BytesOfPixel * WindowsInShare, LeastShareBytes, MostShareBytes);

    /// <summary>For a change of scene: the next one shows other pictures.</summary>
    public static void DropUnused() => all.FindAll(image => !image.IsInUse).ForEach(image => image.Dispose());

    /// <summary>
    /// The image that was not shown for the longest time. Those of this frame and the last are spared: they are still needed.
    /// </summary>
    static HeldImage? Oldest() => all.Where(image => !image.IsInUse).MinBy(image => image.shownIn);

    bool IsInUse => Clock.FrameNumber - shownIn is 0 or 1;

    protected void MarkShown() => shownIn = Clock.FrameNumber;

    protected abstract void FreePixels();

    /// <summary>By hand, because the garbage collector does not see how much memory an image has.</summary>
    public void Dispose()
    {
        if (IsGone) return;
        IsGone = true;
        all.Remove(this);
        allBytes -= bytes;
        FreePixels();
    }
}
