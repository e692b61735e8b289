namespace Engine.Space;

/// <summary>What happens beyond a texture's edges.</summary>
public enum Edge { Clamp, Repeat, Mirror }

/// <summary>A picture that materials and widgets show.</summary>
public abstract class Texture(int width, int height)
{
    static readonly Dictionary<string, Texture> named = [];

    public int Width => width;
    public int Height => height;
    public Edge Edge { get; init; }

    /// <summary>Lets scenes and materials ask for a picture by a name.</summary>
    public static void Know(string name, Texture texture) => named[name] = texture;

    public static Texture Find(string name) =>
        named.TryGetValue(name, out var found) ? found : throw ContentException.Unknown("texture", name, named.Keys);
}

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

/// <summary>A picture that cameras draw, each frame or once.</summary>
public sealed class CameraTexture(int width, int height) : Texture(width, height)
{
    /// <summary>How often it was drawn or asked to be drawn.</summary>
    public int Drawings { get; internal set; }
    /// <summary>Off while the widget that shows it is out of sight: its camera then rests.</summary>
    public bool IsSeen { get; internal set; } = true;
}
