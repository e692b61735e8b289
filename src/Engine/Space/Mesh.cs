namespace Engine.Space;

/// <summary>A surface of triangles. Lists that are empty are left out. Seen from the front, corners run clockwise.</summary>
public sealed class Mesh
{
    public string Name { get; init; } = "";
    public Vector3[] Points { get; set; } = [];
    public Vector3[] Normals { get; set; } = [];
    /// <summary>Places in a texture, from its upper left.</summary>
    public Vector2[] Spots { get; set; } = [];
    /// <summary>One for each point. What they mean is up to the shader.</summary>
    public SKColor[] Colors { get; set; } = [];
    /// <summary>Four bones for each point, and how much it follows each.</summary>
    public byte[] Bones { get; set; } = [];
    public Vector4[] Weights { get; set; } = [];
    /// <summary>The corners of the triangles, one list for each material slot.</summary>
    public int[][] Slots { get; set; } = [[]];
    /// <summary>The same thing with fewer triangles, for farther away.</summary>
    public Mesh? Coarser { get; set; }

    /// <summary>Counts up with each change, so that the renderer notices.</summary>
    public int Version { get; private set; }
    /// <summary>Call it after changing points of a mesh that is shown.</summary>
    public void Change() => Version++;
}
