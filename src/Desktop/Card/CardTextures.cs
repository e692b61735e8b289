namespace Desktop.Card;

/// <summary>Textures on the graphics card: painted ones by Skia, camera ones by the renderer.</summary>
sealed class CardTextures(Painter painter)
{
    readonly Copies<PaintedTexture, RenderTexture2D> painted = new(texture => texture.Version, texture => Paint(painter, texture), UnloadRenderTexture);
    readonly Copies<CameraTexture, RenderTexture2D> drawn = new(_ => 0, texture => Smooth(LoadRenderTexture(texture.Width, texture.Height)), UnloadRenderTexture);

    public uint Of(Texture? texture) => texture switch
    {
        PaintedTexture own => painted.Of(own).Texture.Id,
        CameraTexture own => drawn.Of(own).Texture.Id,
        _ => Rlgl.GetTextureIdDefault(),
    };

    public RenderTexture2D TargetOf(CameraTexture texture) => drawn.Of(texture);

    static RenderTexture2D Paint(Painter painter, PaintedTexture texture)
    {
        var target = LoadRenderTexture(texture.Width, texture.Height);
        painter.Paint(target.Texture.Id, texture.Width, texture.Height, texture.Paint);
        var card = target.Texture;
        GenTextureMipmaps(ref card);
        SetTextureFilter(card, TextureFilter.Trilinear);
        SetTextureWrap(card, texture.Edge switch { Edge.Repeat => TextureWrap.Repeat, Edge.Mirror => TextureWrap.MirrorRepeat, _ => TextureWrap.Clamp });
        return target;
    }

    static RenderTexture2D Smooth(RenderTexture2D target)
    {
        SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        return target;
    }
}
