namespace Forge.Sculpting;

/// <summary>A surface of triangles made from a distance field, with clean cuts for hems.</summary>
sealed class Sculpture
{
    public List<Vector3> Points { get; } = [];
    public List<int> Triangles { get; } = [];

    /// <summary>One point in each cell that the surface crosses, then moved exactly onto the surface.</summary>
    public static Sculpture From(Func<Vector3, float> field, Vector3 min, Vector3 max, float cell)
    {
        var grid = new Grid(field, min, max, cell);
        var sculpture = new Sculpture();
        grid.Fill(sculpture);
        for (var i = 0; i < sculpture.Points.Count; i++)
            for (var step = 0; step < 2; step++)
                sculpture.Points[i] -= Field.Normal(field, sculpture.Points[i]) * Math.Clamp(field(sculpture.Points[i]), -cell * .4f, cell * .4f);
        return sculpture;
    }

    /// <summary>Keeps the part where a function is positive. Triangles on the border are split exactly along it.</summary>
    public Sculpture Cut(Func<Vector3, float> keep)
    {
        var cut = new Sculpture();
        var kept = new Dictionary<int, int>();
        var split = new Dictionary<(int, int), int>();
        var side = Points.Select(keep).ToArray();
        var corners = new List<int>();
        for (var t = 0; t < Triangles.Count; t += 3)
        {
            corners.Clear();
            for (var k = 0; k < 3; k++)
            {
                int a = Triangles[t + k], b = Triangles[t + (k + 1) % 3];
                if (side[a] > 0) corners.Add(Kept(a));
                if (side[a] > 0 != side[b] > 0) corners.Add(Split(a, b));
            }
            for (var k = 2; k < corners.Count; k++) cut.Triangles.AddRange([corners[0], corners[k - 1], corners[k]]);
        }
        return cut;

        int Kept(int i) => kept.TryGetValue(i, out var at) ? at : kept[i] = cut.Add(Points[i]);

        int Split(int a, int b)
        {
            var edge = a < b ? (a, b) : (b, a);
            return split.TryGetValue(edge, out var at) ? at : split[edge] = cut.Add(Vector3.Lerp(Points[a], Points[b], side[a] / (side[a] - side[b])));
        }
    }

    /// <summary>Cuts cloth and folds its border inwards, which gives it a thickness.</summary>
    public Sculpture Cut(Func<Vector3, float> keep, Func<Vector3, float> cloth, float hem)
    {
        var cut = Cut(keep);
        var border = new HashSet<(int A, int B)>();
        for (var t = 0; t < cut.Triangles.Count; t += 3)
            for (var k = 0; k < 3; k++)
            {
                var (a, b) = (cut.Triangles[t + k], cut.Triangles[t + (k + 1) % 3]);
                // An edge that two triangles share lies inside.
                if (!border.Remove((b, a))) border.Add((a, b));
            }
        foreach (var (a, b) in border)
        {
            var first = cut.Points.Count;
            foreach (var p in new[] { cut.Points[a], cut.Points[b] }) cut.Points.AddRange([p, p + (Field.Normal(keep, p) * .5f - Field.Normal(cloth, p)) * hem]);
            cut.Triangles.AddRange([first, first + 1, first + 2, first + 2, first + 1, first + 3]);
        }
        return cut;
    }

    public Sculpture Mirrored()
    {
        var twin = new Sculpture();
        twin.Points.AddRange(Points.Select(p => p with { X = -p.X }));
        for (var t = 0; t < Triangles.Count; t += 3) twin.Triangles.AddRange([Triangles[t], Triangles[t + 2], Triangles[t + 1]]);
        return twin;
    }

    internal int Add(Vector3 point)
    {
        Points.Add(point);
        return Points.Count - 1;
    }
}
