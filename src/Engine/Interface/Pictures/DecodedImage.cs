namespace Engine.Interface;

/// <summary>A part of an image file at one size. Another thread unpacks it if it was asked for ahead, else the one that shows it.</summary>
/// <param name="part">In the file's own pixels. It begins at even ones.</param>
sealed class DecodedImage(string file, SKRectI part, SKImageInfo pixels) : HeldImage(pixels.Size)
{
    /// <summary>While it is unpacked, an image takes three times its memory, and a new screen asks for dozens at once.</summary>
    const int UnpackedAtOnce = 2;

    static readonly TaskFactory ahead =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, UnpackedAtOnce).ConcurrentScheduler);

    readonly Lazy<SKImage> image = new(() => Decode(file, part, pixels));

    /// <summary>A broken file fails when it is shown, not here.</summary>
    public void DecodeAhead()
    {
        if (!image.IsValueCreated) ahead.StartNew(() => IsGone ? null : image.Value);
    }

    /// <summary>Waits until it is unpacked.</summary>
    public SKImage Show()
    {
        MarkShown();
        return image.Value;
    }

    static SKImage Decode(string file, SKRectI part, SKImageInfo pixels)
    {
        using var codec = SKCodec.Create(file);
        using var bitmap = new SKBitmap(pixels);
        if (codec?.GetPixels(pixels, bitmap.GetPixels(), new SKCodecOptions(part)) != SKCodecResult.Success)
            throw new ContentException($"{file}: is no whole image");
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
