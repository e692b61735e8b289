namespace Game.Presentation;

/// <summary>Between the window, the interface and the world.</summary>
public static partial class KMath
{
    /// <summary>A flatter line of sight meets the ground too far away to matter.</summary>
    const float FlattestSight = 1e-5f;

    /// <summary>The point of the ground that a camera shows at a place in the window.</summary>
    public static Vector3 GetPlaneIntersection(Vector2 screenPos, Camera camera)
    {
        var (from, way) = camera.RayThrough(screenPos);
        if (MathF.Abs(way.Y) < FlattestSight) way.Y = -FlattestSight;
        return from - way * (from.Y / way.Y);
    }

    /// <summary>A place in the world as the main camera sees it, in a widget's own units from its middle: x to the right, y up.</summary>
    public static Vector2 WorldToCanvasPosition(Vector3 worldPosition, Widget canvasRect)
    {
        var place = Camera.MainOrNone!.ToViewport(worldPosition);
        return new((place.X - 0.5f) * canvasRect.Width, (place.Y - 0.5f) * canvasRect.Height);
    }
}
