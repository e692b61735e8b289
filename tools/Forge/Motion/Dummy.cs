namespace Forge.Motion;

/// <summary>
/// The footballer's meshes in plain colours. His right side is red and his left is white, so that each limb can be followed.
/// </summary>
sealed class Dummy
{
    /// <summary>Enough to show hands and knees, and quick to draw by the hundred.</summary>
    const int MostPoints = 7000;

    static readonly SKColor skin = new(0xFFE0A880), hair = new(0xFF30201A), right = new(0xFFD8303A), left = new(0xFFF0F0F0);
    static readonly SKColor shorts = new(0xFF2A3C78), boots = new(0xFF202020);

    readonly List<(Mesh Mesh, int Point, SKColor Color)> corners = [];

    public List<int[]> Triangles { get; } = [];

    public Dummy()
    {
        Add("Footballer", (slot, point) => slot == 0 ? SkinAt(point) : KitAt(point));
        Add("Boots", (_, _) => boots);
    }

    static SKColor SkinAt(Vector3 point) => point.Y > 1.64f + Math.Max(0, point.Z + .02f) * 1.1f ? hair : skin;

    static SKColor KitAt(Vector3 point)
    {
        if (point.Y is > .5f and < .9f) return shorts;
        return point.X > 0 ? right : left;
    }

    void Add(string name, Func<int, Vector3, SKColor> paint)
    {
        var mesh = MeshFile.Find(name);
        while (mesh.Points.Length > MostPoints && mesh.Coarser is { } coarser) mesh = coarser;
        var first = corners.Count;
        corners.AddRange(mesh.Points.Select((_, point) => (mesh, point, skin)));
        foreach (var (slot, points) in mesh.Slots.Index())
        {
            Triangles.AddRange(points.Select(point => first + point).Chunk(3));
            foreach (var point in points) corners[first + point] = (mesh, point, paint(slot, mesh.Points[point]));
        }
    }

    /// <summary>The places and lit colours of all corners.</summary>
    public (Vector3[] Points, SKColor[] Colors) Bend(Matrix4x4[] bones, Vector3 light)
    {
        var points = new Vector3[corners.Count];
        var colors = new SKColor[corners.Count];
        foreach (var (i, (mesh, point, color)) in corners.Index())
        {
            var bent = default(Matrix4x4);
            for (var at = point * 4; at < point * 4 + 4; at++)
                bent += mesh.Rest[mesh.Bones[at]] * bones[mesh.Bones[at]] * (mesh.Weights[at] / 255f);
            points[i] = Vector3.Transform(mesh.Points[point], bent);
            var lit = .62f + .38f * Vector3.Dot(Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[point], bent)), light);
            colors[i] = new((byte)(color.Red * lit), (byte)(color.Green * lit), (byte)(color.Blue * lit));
        }
        return (points, colors);
    }
}
