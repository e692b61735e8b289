namespace Engine.Paths;

/// <summary>Keeps its object at a distance along a path.</summary>
public sealed class PathFollower : Component
{
    float distance;

    public BezierPath? Path { get; set; }

    /// <summary>From the path's start, never beyond its ends. Setting it moves the object there.</summary>
    public float Distance
    {
        get => distance;
        set
        {
            if (Path is null) return;
            distance = Math.Clamp(value, 0, Path.Length);
            Object.Position = Path.PointAt(distance);
        }
    }
}
