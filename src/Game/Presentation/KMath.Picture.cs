namespace Game.Presentation;

/// <summary>From the picture back to the pitch.</summary>
public static partial class KMath
{
    /// <summary>A flatter line of sight meets the ground too far away to matter.</summary>
    const float FlattestSight = 1e-5f;

    /// <summary>The point of the ground that a camera shows at a place in the window. The ground is always the level of height 0.</summary>
    public static Vector3 GetPlaneIntersection(Vector2 screenPos, Camera camera)
    {
        var (from, way) = camera.RayThrough(screenPos);
        if (MathF.Abs(way.Y) < FlattestSight) way.Y = -FlattestSight;
        return from - way * (from.Y / way.Y);
    }
}
