namespace Engine.Space;

/// <summary>A line from a point into a direction of length 1.</summary>
public readonly record struct Ray(Vector3 From, Vector3 Way)
{
    public Vector3 At(float distance) => From + Way * distance;

    /// <summary>Where it meets a plane that goes through a point. Null when it runs along the plane or away from it.</summary>
    public Vector3? Meets(Vector3 point, Vector3 normal)
    {
        var towards = Vector3.Dot(Way, normal);
        if (MathF.Abs(towards) < 1e-6f) return null;
        var distance = Vector3.Dot(point - From, normal) / towards;
        return distance < 0 ? null : At(distance);
    }
}
