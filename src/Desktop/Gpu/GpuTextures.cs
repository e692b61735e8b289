namespace Desktop.Gpu;

/// <summary>Textures on the graphics card: painted ones by Skia, camera ones by the renderer.</summary>
sealed unsafe class GpuTextures(Painter painter)
{
    const Raylib_cs.PixelFormat EightBitColors = Raylib_cs.PixelFormat.UncompressedR8G8B8A8;

    readonly Copies<PaintedTexture, Texture2D> painted = new(texture => texture.Version, texture => Paint(painter, texture), Free);
    readonly Copies<CameraTexture, RenderTexture2D> drawn = new(_ => 0, texture => MakeTarget(texture.Width, texture.Height), Free);

    /// <summary>The driver's number for a texture. For none, that of a white one.</summary>
    public uint Of(Texture? texture) => texture is null ? Rlgl.GetTextureIdDefault() : CopyOf(texture).Id;

    public Texture2D CopyOf(Texture texture) =>
        texture is PaintedTexture own ? painted.Of(own) : drawn.Of((CameraTexture)texture).Texture;

    public RenderTexture2D TargetOf(CameraTexture texture) => drawn.Of(texture);

    /// <summary>What cameras drew cannot be had again, and stays.</summary>
    public void FreePainted() => painted.FreeAll();

    /// <summary>A texture for a painter to fill.</summary>
    public static Texture2D MakeBlank(int width, int height) => new()
    {
        Id = Rlgl.LoadTexture(null, width, height, EightBitColors, mipmapCount: 1),
        Width = width, Height = height, Mipmaps = 1, Format = EightBitColors,
    };

    static Texture2D Paint(Painter painter, PaintedTexture texture)
    {
        var card = MakeBlank(texture.Width, texture.Height);
        painter.Paint(card, texture.Paint);
        GenTextureMipmaps(ref card);
        SetTextureFilter(card, TextureFilter.Trilinear);
        if (Device.DrawsInSoftware) Gl.FilterCheaply(card.Id);
        else Gl.FilterFinely(card.Id);
        SetTextureWrap(card, WrapOf(texture.Edge));
        CardLoad.Bytes += BytesOf(card);
        return card;
    }

    static TextureWrap WrapOf(Edge edge) => edge switch
    {
        Edge.Repeat => TextureWrap.Repeat,
        Edge.Mirror => TextureWrap.MirrorRepeat,
        _ => TextureWrap.Clamp,
    };

    public static RenderTexture2D MakeTarget(int width, int height)
    {
        var target = LoadRenderTexture(width, height);
        SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        CardLoad.Bytes += BytesOf(target);
        return target;
    }

    static void Free(Texture2D texture)
    {
        CardLoad.Bytes -= BytesOf(texture);
        UnloadTexture(texture);
    }

    public static void Free(RenderTexture2D target)
    {
        CardLoad.Bytes -= BytesOf(target);
        UnloadRenderTexture(target);
    }

    /// <summary>Four for each pixel, and a third more for the smaller copies.</summary>
    static long BytesOf(Texture2D texture) => 16L * texture.Width * texture.Height / 3;

    /// <summary>Four for each pixel's colour, four for its depth.</summary>
    static long BytesOf(RenderTexture2D target) => 8L * target.Texture.Width * target.Texture.Height;
}
