namespace Forge.Sculpting;

/// <summary>Takes triangles out of a sculpture where they are missed least, by merging points into their neighbours.</summary>
sealed class Thinner
{
    /// <summary>How much more it costs to move a hem than a surface.</summary>
    const double BorderWeight = 6;
    /// <summary>The cost of distance alone. It keeps triangles even, which limbs need to bend, also where they are straight.</summary>
    const double Evenness = 0.004;
    /// <summary>The cosine of the angle by which a merge may turn a triangle at most.</summary>
    const float MostTurn = 0.3f;

    /// <summary>Square metres below which a triangle may turn as it likes: slivers from cutting would else never go.</summary>
    const float Crumb = 2e-6f;

    readonly record struct Merge(int From, int Into, int FromVersion, int IntoVersion);

    readonly List<Vector3> points;
    readonly List<int[]> triangles;
    readonly List<int[]>[] around;
    readonly Quadric[] errors;
    readonly bool[] isOnBorder;
    /// <summary>Counts each point's changes: a merge that was priced before one is out of date.</summary>
    readonly int[] versions;
    readonly PriorityQueue<Merge, double> merges = new();
    int count;

    public Thinner(Sculpture sculpture)
    {
        points = sculpture.Points;
        triangles = [.. sculpture.Triangles.Chunk(3)];
        count = triangles.Count;
        around = [.. points.Select(_ => new List<int[]>())];
        errors = new Quadric[points.Count];
        isOnBorder = new bool[points.Count];
        versions = new int[points.Count];
        var border = sculpture.Border();
        foreach (var triangle in triangles) Learn(triangle, border);
    }

    void Learn(int[] triangle, HashSet<(int, int)> border)
    {
        foreach (var corner in triangle) around[corner].Add(triangle);
        var facing = Facing(triangle);
        var area = facing.Length();
        if (area < 1e-12f) return;
        foreach (var (from, to) in Sculpture.EdgesOf(triangle))
        {
            errors[from] += Quadric.OfPlane(points[from], facing / area, area);
            foreach (var axis in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
                errors[from] += Quadric.OfPlane(points[from], axis, area * Evenness);
            if (border.Contains((from, to))) HoldBorder(from, to, facing / area);
        }
    }

    void HoldBorder(int from, int to, Vector3 normal)
    {
        var edge = points[to] - points[from];
        var across = Vector3.Normalize(Vector3.Cross(edge, normal));
        var wall = Quadric.OfPlane(points[from], across, edge.Length() * 0.01 * BorderWeight);
        errors[from] += wall;
        errors[to] += wall;
        isOnBorder[from] = isOnBorder[to] = true;
    }

    /// <summary>Each call goes on from the one before, so ask for the finest first.</summary>
    public Sculpture ThinTo(int mostTriangles)
    {
        // A merge that was refused may be possible once its surroundings have changed, so all are priced anew now and then.
        for (var goal = count; goal > mostTriangles;)
        {
            goal = Math.Max(mostTriangles, goal / 2);
            PriceAll();
            MergeDownTo(goal);
        }
        return WhatIsLeft();
    }

    void PriceAll()
    {
        merges.Clear();
        for (var point = 0; point < points.Count; point++)
            foreach (var neighbour in Neighbours(point))
                Price(point, neighbour);
    }

    void MergeDownTo(int mostTriangles)
    {
        while (count > mostTriangles && merges.TryDequeue(out var merge, out _))
        {
            var isCurrent = versions[merge.From] == merge.FromVersion && versions[merge.Into] == merge.IntoVersion;
            if (isCurrent && KeepsSurface(merge.From, merge.Into) && KeepsFacing(merge.From, merge.Into)) Carry(merge.From, merge.Into);
        }
    }

    void Price(int from, int into)
    {
        if (isOnBorder[from] && !isOnBorder[into]) return;
        var cost = errors[from].At(points[into]) + errors[into].At(points[into]);
        merges.Enqueue(new(from, into, versions[from], versions[into]), cost);
    }

    List<int> Neighbours(int point)
    {
        var neighbours = new List<int>(8);
        foreach (var triangle in around[point])
            foreach (var corner in triangle)
                if (corner != point && !neighbours.Contains(corner)) neighbours.Add(corner);
        return neighbours;
    }

    /// <summary>No merge may pinch a tube shut or join two hems.</summary>
    bool KeepsSurface(int from, int into)
    {
        var shared = around[from].Count(triangle => triangle.Contains(into));
        if (isOnBorder[from] && shared != 1) return false;
        return Neighbours(from).Count(Neighbours(into).Contains) == shared;
    }

    bool KeepsFacing(int from, int into)
    {
        foreach (var triangle in around[from])
        {
            if (triangle.Contains(into)) continue;
            var before = Facing(triangle);
            Span<int> moved = [triangle[0], triangle[1], triangle[2]];
            moved.Replace(from, into);
            var after = Facing(moved);
            if (before.Length() > Crumb && Vector3.Dot(before, after) < MostTurn * before.Length() * after.Length()) return false;
        }
        return true;
    }

    /// <summary>The triangle's normal, twice as long as its area is large.</summary>
    Vector3 Facing(ReadOnlySpan<int> triangle) =>
        Vector3.Cross(points[triangle[1]] - points[triangle[0]], points[triangle[2]] - points[triangle[0]]);

    void Carry(int from, int into)
    {
        foreach (var triangle in around[from].ToArray())
        {
            if (triangle.Contains(into))
            {
                foreach (var corner in triangle) around[corner].Remove(triangle);
                count--;
            }
            else around[into].Add(triangle);
            triangle.AsSpan().Replace(from, into);
        }
        around[from].Clear();
        errors[into] += errors[from];
        versions[from]++;
        versions[into]++;
        foreach (var neighbour in Neighbours(into))
        {
            Price(into, neighbour);
            Price(neighbour, into);
        }
    }

    /// <summary>A triangle that was taken out has one corner twice.</summary>
    Sculpture WhatIsLeft()
    {
        var left = new Sculpture();
        var places = new Dictionary<int, int>();
        foreach (var triangle in triangles)
        {
            if (triangle[0] == triangle[1] || triangle[1] == triangle[2] || triangle[2] == triangle[0]) continue;
            foreach (var corner in triangle)
            {
                if (!places.TryGetValue(corner, out var place)) place = places[corner] = left.Add(points[corner]);
                left.Triangles.Add(place);
            }
        }
        return left;
    }
}
