namespace Forge.Sculpting;

/// <summary>A surface of triangles made from a shape, with clean cuts for hems.</summary>
sealed class Sculpture
{
    public List<Vector3> Points { get; } = [];
    public List<int> Triangles { get; } = [];

    /// <summary>One point in each cell that the surface crosses, then moved exactly onto the surface.</summary>
    public static Sculpture From(Shape shape, Vector3 min, Vector3 max, float cell)
    {
        var sculpture = new Sculpture();
        new Grid(shape, min, max, cell).Fill(sculpture);
        var points = sculpture.Points;
        for (var i = 0; i < points.Count; i++)
            points[i] -= Field.Normal(shape, points[i]) * Math.Clamp(shape(points[i]), -cell / 2, cell / 2);
        return sculpture;
    }

    public int Add(Vector3 point)
    {
        Points.Add(point);
        return Points.Count - 1;
    }

    public void AddQuad(int a, int b, int c, int d) => Triangles.AddRange([a, b, c, a, c, d]);

    /// <summary>Keeps the part where a function is positive. Triangles on the border are split exactly along it.</summary>
    public Sculpture Cut(Shape keep)
    {
        var cut = new Sculpture();
        var made = new Dictionary<(int, int), int>();
        var side = Points.Select(point => keep(point)).ToArray();
        var corners = new List<int>();
        foreach (var triangle in Triangles.Chunk(3))
        {
            corners.Clear();
            foreach (var (from, to) in EdgesOf(triangle))
            {
                if (side[from] > 0) corners.Add(Between(from, from));
                if (side[from] > 0 != side[to] > 0) corners.Add(Between(Math.Min(from, to), Math.Max(from, to)));
            }
            for (var i = 2; i < corners.Count; i++) cut.Triangles.AddRange([corners[0], corners[i - 1], corners[i]]);
        }
        return cut;

        int Between(int from, int to)
        {
            if (made.TryGetValue((from, to), out var known)) return known;
            var share = from == to ? 0 : side[from] / (side[from] - side[to]);
            return made[(from, to)] = cut.Add(Vector3.Lerp(Points[from], Points[to], share));
        }
    }

    public static (int From, int To)[] EdgesOf(int[] triangle) =>
        [(triangle[0], triangle[1]), (triangle[1], triangle[2]), (triangle[2], triangle[0])];

    /// <summary>The edges that belong to one triangle only.</summary>
    public HashSet<(int From, int To)> Border()
    {
        var border = new HashSet<(int, int)>();
        foreach (var (from, to) in Triangles.Chunk(3).SelectMany(EdgesOf))
            if (!border.Remove((to, from))) border.Add((from, to));
        return border;
    }

    /// <summary>Folds the border of cloth inwards, which gives it a thickness.</summary>
    public void Hem(Shape cloth, float depth)
    {
        var folded = new Dictionary<int, int>();
        foreach (var (from, to) in Border()) AddQuad(to, from, Folded(from), Folded(to));

        int Folded(int point)
        {
            if (folded.TryGetValue(point, out var known)) return known;
            return folded[point] = Add(Points[point] - Field.Normal(cloth, Points[point]) * depth);
        }
    }

    /// <summary>Flat triangles cut corners off a round shape. This moves the points out until the triangles lie on it on average.</summary>
    public void Plump(Shape shape, float reach)
    {
        var sunk = new float[Points.Count];
        var count = new int[Points.Count];
        foreach (var triangle in Triangles.Chunk(3))
        {
            var middle = (Points[triangle[0]] + Points[triangle[1]] + Points[triangle[2]]) / 3;
            var depth = Math.Clamp(-shape(middle), -reach / 2, reach / 2);
            foreach (var corner in triangle)
            {
                sunk[corner] += depth;
                count[corner]++;
            }
        }
        for (var i = 0; i < Points.Count; i++) Points[i] += Field.Normal(shape, Points[i], reach) * (0.8f * sunk[i] / count[i]);
    }
}
