namespace Engine.Space;

/// <summary>A picture that is painted when it is first needed, and again after a change.</summary>
public sealed class PaintedTexture(int width, int height, Action<SKCanvas> paint) : Texture(width, height)
{
    /// <summary>Counts up with each change, so that the renderer notices.</summary>
    public int Version { get; private set; }
    public Action<SKCanvas> Paint { get; private set; } = paint;

    /// <summary>Paints it anew before it is next shown, perhaps with something else.</summary>
    public void Repaint(Action<SKCanvas>? other = null)
    {
        Paint = other ?? Paint;
        Version++;
    }
}
