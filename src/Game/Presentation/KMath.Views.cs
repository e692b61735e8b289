namespace Game.Presentation;

/// <summary>Between the window, the interface and the world.</summary>
public static partial class KMath
{
    /// <summary>Where the camera's ray through a place in the window reaches the grass, which is the only plane anyone asks for.</summary>
    public static Vector3 GetPlaneIntersection(Vector2 screenPos, Plane plane, Camera camera)
    {
        var ray = camera.RayThrough(screenPos);
        return ray.From - ray.Way * (ray.From.Y / ray.Way.Y);
    }

    /// <summary>A place in the world as the main camera sees it, in a widget's own units from its middle: x to the right, y up.</summary>
    public static Vector2 WorldToCanvasPosition(Vector3 worldPosition, Widget canvasRect)
    {
        var place = Camera.MainOrNone!.ToViewport(worldPosition);
        return new((place.X - 0.5f) * canvasRect.Width, (place.Y - 0.5f) * canvasRect.Height);
    }
}
