namespace Engine.Interface;

/// <summary>An image file unpacked at one size: by another thread if it was asked for ahead, else when it is first shown.</summary>
sealed class DecodedImage(string file, SKImageInfo pixels) : HeldImage(pixels.Size)
{
    readonly Lazy<SKImage> image = new(() => Decode(file, pixels));

    /// <summary>A broken file fails when it is shown, not here.</summary>
    public void DecodeAhead()
    {
        if (!image.IsValueCreated) Task.Run(() => image.Value);
    }

    /// <summary>Waits until it is unpacked.</summary>
    public SKImage Show()
    {
        MarkShown();
        return image.Value;
    }

    static SKImage Decode(string file, SKImageInfo pixels)
    {
        using var bitmap = SKBitmap.Decode(file, pixels) ?? throw new ContentException($"{file}: is no image");
        // Otherwise the image would be a copy.
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>One that is still being unpacked is left to the garbage collector.</summary>
    protected override void FreePixels()
    {
        if (image.IsValueCreated) image.Value.Dispose();
    }
}
