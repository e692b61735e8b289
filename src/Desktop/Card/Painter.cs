namespace Desktop.Card;

/// <summary>Lets Skia paint with the window's own graphics context.</summary>
sealed class Painter : IDisposable
{
    public GRContext Context { get; } = GRContext.CreateGl();

    /// <summary>Paints into a texture of the graphics card. With "isKept" what was there stays below.</summary>
    public void Paint(uint texture, int width, int height, Action<SKCanvas> paint, bool isKept = false)
    {
        Rlgl.DrawRenderBatchActive();
        Context.ResetContext();
        using (var shared = Share(texture, width, height))
        using (var surface = SKSurface.Create(Context, shared, GRSurfaceOrigin.TopLeft, 0, SKColorType.Rgba8888))
        {
            if (!isKept) surface.Canvas.Clear();
            paint(surface.Canvas);
            surface.Flush();
        }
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
