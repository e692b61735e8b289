namespace Engine.Paths;

/// <summary>A point that a path runs through. Its two control points say how the path comes in and goes out; they move with it.</summary>
public sealed class PathNode
{
    const float ShortestArm = 1e-6f;

    readonly BezierPath path;
    Vector3 place, back, forward;

    internal PathNode(BezierPath path) => this.path = path;

    /// <summary>The two control points are set apart from each other. Otherwise they stay opposite, each with its own length.</summary>
    public bool IsIndependent { get; set; }

    public Vector3 Place
    {
        get => place;
        set
        {
            place = value;
            path.Changed();
        }
    }

    public Vector3 Back
    {
        get => place + back;
        set
        {
            back = value - place;
            if (!IsIndependent) forward = Opposite(back, forward);
            path.Changed();
        }
    }

    public Vector3 Forward
    {
        get => place + forward;
        set
        {
            forward = value - place;
            if (!IsIndependent) back = Opposite(forward, back);
            path.Changed();
        }
    }

    /// <summary>Puts the node with both control points at one place: the path comes to it and leaves it straight.</summary>
    public void Set(Vector3 point)
    {
        place = point;
        back = default;
        forward = default;
        path.Changed();
    }

    static Vector3 Opposite(Vector3 arm, Vector3 other)
    {
        var length = arm.Length();
        return length < ShortestArm ? other : arm * (-other.Length() / length);
    }
}
