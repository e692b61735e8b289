namespace Engine.Space;

/// <summary>
/// A surface of triangles. Lists that are empty are left out.
/// Both sides are drawn, except of distant bodies: seen from outside, their corners must run anticlockwise.
/// </summary>
public sealed class Mesh
{
    const float SmallestRadius = 0.001f;

    (Vector3, float)[]? aroundSlots;

    public string Name { get; init; } = "";
    public Vector3[] Points { get; set; } = [];
    public Vector3[] Normals { get; set; } = [];
    /// <summary>Places in a texture, from its upper left.</summary>
    public Vector2[] Spots { get; set; } = [];
    /// <summary>One for each point. What they mean is up to the shader.</summary>
    public SKColor[] Colors { get; set; } = [];
    /// <summary>Four bones for each point, and how much it follows each: 255 together, the strongest first.</summary>
    public byte[] Bones { get; set; } = [];
    public byte[] Weights { get; set; } = [];
    /// <summary>For each bone: from the shape as it is modelled into the bone's own space.</summary>
    public Matrix4x4[] Rest { get; set; } = [];
    /// <summary>The corners of the triangles, one list for each material slot.</summary>
    public int[][] Slots { get; set; } = [[]];
    /// <summary>The same thing with fewer triangles, for farther away.</summary>
    public Mesh? Coarser { get; set; }

    /// <summary>Counts up with each change, so that the renderer notices.</summary>
    public int Version { get; private set; }
    /// <summary>A ball around all points, in the mesh's own space.</summary>
    public (Vector3 Middle, float Radius) Around { get => field.Radius > 0 ? field : field = Measure(Points); private set; }

    /// <summary>Itself at level 0, else one of the coarser ones, as far as there are any.</summary>
    public Mesh AtLevel(int level) => level > 0 && Coarser is not null ? Coarser.AtLevel(level - 1) : this;

    /// <summary>A ball around one slot. Of a mesh that is larger than the picture, only the slots in sight are drawn.</summary>
    public (Vector3 Middle, float Radius) AroundSlot(int slot) => (aroundSlots ??= MeasureSlots())[slot];

    /// <summary>Call it after changing points of a mesh that is shown.</summary>
    public void Change()
    {
        Version++;
        Around = default;
        aroundSlots = null;
    }

    (Vector3, float)[] MeasureSlots() => [.. Slots.Select(corners => Measure([.. corners.Select(corner => Points[corner])]))];

    static (Vector3, float) Measure(Vector3[] points)
    {
        if (points.Length == 0) return (default, SmallestRadius);
        var extent = new Extent();
        foreach (var point in points) extent.Add(point);
        return (extent.Middle, Math.Max(SmallestRadius, extent.Radius));
    }
}
