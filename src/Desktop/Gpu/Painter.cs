namespace Desktop.Gpu;

/// <summary>Lets Skia paint with the window's own graphics context.</summary>
sealed class Painter : IDisposable
{
    /// <summary>For decoded pictures and what else Skia keeps on the card. Those not shown for the longest time go first.</summary>
    const long MostKeptBytes = 160L << 20;

    public Painter() => Context.SetResourceCacheLimit(MostKeptBytes);

    public GRContext Context { get; } = GRContext.CreateGl();

    /// <summary>Paints a texture of the graphics card anew.</summary>
    public void Paint(uint texture, int width, int height, Action<SKCanvas> paint)
    {
        using var surface = SurfaceOf(texture, width, height);
        Paint(surface, canvas =>
        {
            canvas.Clear();
            paint(canvas);
        });
    }

    /// <summary>For a texture that is painted again and again. Skia changes the card's state when it makes one: paint at once.</summary>
    public SKSurface SurfaceOf(uint texture, int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        Context.ResetContext();
        using var shared = Share(texture, width, height);
        return SKSurface.Create(Context, shared, GRSurfaceOrigin.TopLeft, 0, SKColorType.Rgba8888);
    }

    /// <summary>What was there stays below.</summary>
    public void Paint(SKSurface surface, Action<SKCanvas> paint)
    {
        Rlgl.DrawRenderBatchActive();
        Context.ResetContext();
        paint(surface.Canvas);
        Context.Flush();
        TakeBack();
    }

    /// <summary>A texture of the graphics card as Skia knows one. What cameras draw stands on its head.</summary>
    public SKImage ImageOf(uint texture, int width, int height, bool isUpsideDown)
    {
        using var shared = Share(texture, width, height);
        var origin = isUpsideDown ? GRSurfaceOrigin.BottomLeft : GRSurfaceOrigin.TopLeft;
        return SKImage.FromTexture(Context, shared, origin, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    static GRBackendTexture Share(uint texture, int width, int height) =>
        new(width, height, false, new GRGlTextureInfo(Gl.FlatTexture, texture, Gl.EightBitColors));

    /// <summary>Sets all that raylib takes for granted again.</summary>
    void TakeBack()
    {
        for (uint slot = 0; slot < 8; slot++) Gl.ForgetSampler(slot);
        Rlgl.DisableVertexArray();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableScissorTest();
        Rlgl.EnableColorBlend();
        // raylib skips a mode that it believes to be set already.
        Rlgl.SetBlendMode(BlendMode.Additive);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.ActiveTextureSlot(0);
        EndTextureMode();
    }

    public void Dispose() => Context.Dispose();
}
