namespace Engine.Paths;

/// <summary>A smooth way through nodes, in world coordinates. Places on it are asked for by the length from its start.</summary>
public sealed class BezierPath : Component
{
    const int SamplesPerSegment = 48, RefiningRounds = 24;

    readonly List<PathNode> nodes = [], spare = [];
    readonly List<float> lengths = [];
    bool measured;

    public BezierPath() => Clear();

    public IReadOnlyList<PathNode> Nodes => nodes;

    /// <summary>For scenes: a way with straight pieces through these points.</summary>
    public List<Vector3> Points
    {
        set
        {
            Clear();
            while (nodes.Count < value.Count) Append();
            for (var i = 0; i < value.Count; i++) nodes[i].Set(value[i]);
        }
    }

    /// <summary>Back to two nodes at the origin.</summary>
    public void Clear()
    {
        spare.AddRange(nodes);
        nodes.Clear();
        Append();
        Append();
    }

    /// <summary>Adds a node at the end.</summary>
    public PathNode Append()
    {
        var node = spare.Count > 0 ? spare[^1] : new(this);
        spare.Remove(node);
        nodes.Add(node);
        node.IsIndependent = false;
        node.Set(default);
        return node;
    }

    internal void Changed() => measured = false;

    public float Length
    {
        get
        {
            Measure();
            return lengths[^1];
        }
    }

    public Vector3 PointAt(float length) => At(ShareAt(length));

    public Vector3 ClosestPoint(Vector3 to) => PointAt(LengthToClosest(to));

    /// <summary>How far along the path its point closest to another one lies.</summary>
    public float LengthToClosest(Vector3 to)
    {
        Measure();
        var best = 0;
        var nearest = float.PositiveInfinity;
        for (var i = 0; i < lengths.Count; i++)
        {
            var distance = Vector3.DistanceSquared(At(i / (float)SamplesPerSegment), to);
            if (distance >= nearest) continue;
            best = i;
            nearest = distance;
        }
        float low = lengths[Math.Max(0, best - 1)], high = lengths[Math.Min(lengths.Count - 1, best + 1)];
        for (var round = 0; round < RefiningRounds; round++)
        {
            var third = (high - low) / 3;
            if (Vector3.DistanceSquared(PointAt(low + third), to) <= Vector3.DistanceSquared(PointAt(high - third), to)) high -= third;
            else low += third;
        }
        return (low + high) / 2;
    }

    /// <summary>The number of the segment, with the part of it that lies behind.</summary>
    float ShareAt(float length)
    {
        Measure();
        length = Math.Clamp(length, 0, lengths[^1]);
        var next = lengths.BinarySearch(length);
        if (next >= 0) return next / (float)SamplesPerSegment;
        next = ~next;
        return (next - 1 + (length - lengths[next - 1]) / (lengths[next] - lengths[next - 1])) / SamplesPerSegment;
    }

    Vector3 At(float share)
    {
        var segment = Math.Min((int)share, nodes.Count - 2);
        var t = share - segment;
        var left = 1 - share + segment;
        var from = nodes[segment];
        var to = nodes[segment + 1];
        return left * left * left * from.Place + 3 * left * left * t * from.Forward + 3 * left * t * t * to.Back + t * t * t * to.Place;
    }

    void Measure()
    {
        if (measured) return;
        measured = true;
        lengths.Clear();
        lengths.Add(0);
        var before = At(0);
        for (var i = 1; i <= (nodes.Count - 1) * SamplesPerSegment; i++)
        {
            var point = At(i / (float)SamplesPerSegment);
            lengths.Add(lengths[^1] + Vector3.Distance(before, point));
            before = point;
        }
    }
}
