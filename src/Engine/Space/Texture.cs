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
