using System.Runtime.InteropServices;

namespace Desktop.Gpu;

/// <summary>
/// Paints in memory and copies the pixels into the texture. Without a graphics card that is several times as fast as a driver which
/// imitates one, and no frame waits for a shader to be compiled.
/// </summary>
sealed unsafe class ProcessorPainter : Painter
{
    readonly SKPixmap painted = new();
    /// <summary>Holds the texture that was read last. It only grows.</summary>
    byte* room;
    int roomBytes;

    public override SKSurface SurfaceOf(Texture2D texture)
    {
        Gl.StoreBlueFirst(texture);
        return SKSurface.Create(new SKImageInfo(texture.Width, texture.Height, SKColorType.Bgra8888));
    }

    public override void Paint(Texture2D texture, SKSurface surface, Action<SKCanvas> paint)
    {
        paint(surface.Canvas);
        surface.PeekPixels(painted);
        Gl.WriteBlueFirst(texture, painted.GetPixels());
    }

    public override SKImage ImageOf(Texture2D texture, bool isUpsideDown, SKCanvas canvas)
    {
        var pixels = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888);
        if (roomBytes < pixels.BytesSize) room = (byte*)NativeMemory.Realloc(room, (nuint)(roomBytes = pixels.BytesSize));
        Gl.Read(texture, (nint)room);
        if (isUpsideDown) TurnOver(pixels);
        return SKImage.FromPixels(pixels, (nint)room);
    }

    void TurnOver(SKImageInfo pixels)
    {
        Span<byte> aside = stackalloc byte[pixels.RowBytes];
        for (int upper = 0, lower = pixels.Height - 1; upper < lower; upper++, lower--)
        {
            Row(upper).CopyTo(aside);
            Row(lower).CopyTo(Row(upper));
            aside.CopyTo(Row(lower));
        }

        Span<byte> Row(int number) => new(room + number * pixels.RowBytes, pixels.RowBytes);
    }

    public override void Dispose()
    {
        painted.Dispose();
        NativeMemory.Free(room);
    }
}
