namespace Desktop.Space;

/// <summary>Smooth edges: the scene is drawn here, with several samples for each pixel, and then blended into its target.</summary>
/// <remarks>In software that would be too slow: targets are then drawn into directly.</remarks>
sealed class SmoothCanvas
{
    /// <summary>The one number that every driver must offer.</summary>
    const int Samples = 4;
    const int BytesOfSample = 8;

    uint framebuffer;
    int width, height;

    static bool IsWanted => !Device.DrawsInSoftware && Rendering.Smoothing > 0;

    /// <summary>What to draw into instead of a target. It only grows, so that targets of several sizes can share it.</summary>
    public RenderTexture2D For(RenderTexture2D target)
    {
        if (!IsWanted) return target;
        if (target.Texture.Width > width || target.Texture.Height > height) Grow(target.Texture.Width, target.Texture.Height);
        return target with { Id = framebuffer };
    }

    public void Finish(RenderTexture2D target)
    {
        if (IsWanted) Gl.Copy(For(target), target.Id, target.Texture.Width, target.Texture.Height);
    }

    void Grow(int leastWidth, int leastHeight)
    {
        if (framebuffer != 0) Gl.DeleteFramebuffer(framebuffer);
        CardLoad.Bytes -= (long)width * height * Samples * BytesOfSample;
        width = Math.Max(width, leastWidth);
        height = Math.Max(height, leastHeight);
        CardLoad.Bytes += (long)width * height * Samples * BytesOfSample;
        framebuffer = Rlgl.LoadFramebuffer();
        Gl.AttachSamples(framebuffer, Gl.ColorAttachment, Gl.EightBitColors, Samples, width, height);
        Gl.AttachSamples(framebuffer, Gl.DepthAttachment, Gl.Depths, Samples, width, height);
    }
}
