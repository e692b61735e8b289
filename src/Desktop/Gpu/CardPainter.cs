namespace Desktop.Gpu;

/// <summary>Paints on the graphics card, with the window's own graphics context.</summary>
sealed class CardPainter : Painter
{
    /// <summary>For the images and what else Skia keeps on the card. Those not shown for the longest time go first.</summary>
    const long MostKeptBytes = 128L << 20;

    readonly GRContext context = GRContext.CreateGl();

    public CardPainter() => context.SetResourceCacheLimit(MostKeptBytes);

    public override SKSurface SurfaceOf(Texture2D texture)
    {
        HandOver();
        using var shared = Share(texture);
        return SKSurface.Create(context, shared, GRSurfaceOrigin.TopLeft, 0, SKColorType.Rgba8888);
    }

    public override void Paint(Texture2D texture, SKSurface surface, Action<SKCanvas> paint)
    {
        HandOver();
        paint(surface.Canvas);
        context.Flush();
        TakeBack();
    }

    public override SKImage? ImageOf(Texture2D texture, bool isUpsideDown, SKCanvas canvas)
    {
        if (canvas.Context is null) return null;
        using var shared = Share(texture);
        var origin = isUpsideDown ? GRSurfaceOrigin.BottomLeft : GRSurfaceOrigin.TopLeft;
        return SKImage.FromTexture(context, shared, origin, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    static GRBackendTexture Share(Texture2D texture) =>
        new(texture.Width, texture.Height, false, new GRGlTextureInfo(Gl.FlatTexture, texture.Id, Gl.EightBitColors));

    /// <summary>raylib finishes what it has begun, and Skia forgets what it believed about the card's state.</summary>
    void HandOver()
    {
        Rlgl.DrawRenderBatchActive();
        context.ResetContext();
    }

    /// <summary>Sets all that raylib takes for granted again.</summary>
    static void TakeBack()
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

    public override void Dispose() => context.Dispose();
}
