namespace Engine.Space;

/// <summary>The smallest box along the axes that holds all points it was given.</summary>
public struct Extent()
{
    public Vector3 Low { get; private set; } = new(float.MaxValue);
    public Vector3 High { get; private set; } = new(float.MinValue);

    public readonly Vector3 Middle => (Low + High) / 2;
    /// <summary>Of a ball around the box.</summary>
    public readonly float Radius => Vector3.Distance(Low, High) / 2;

    public void Add(Vector3 point, float margin = 0)
    {
        Low = Vector3.Min(Low, point - new Vector3(margin));
        High = Vector3.Max(High, point + new Vector3(margin));
    }
}
