namespace Game.Ui.Competition;

/// <summary>Turns places on the globe into pixels of a Mercator map. One map is set up at a time.</summary>
public static class CoordinatesToPixels
{
    const float RadiansInDegree = 0.017453292f, QuarterPi = 0.7853982f;

    static float west, ymax, xFactor, yFactor;

    /// <summary>The map's bounds in degrees, and its size in pixels.</summary>
    public static void Setup(float west, float east, float south, float north, float map_width, float map_height)
    {
        CoordinatesToPixels.west = west * RadiansInDegree;
        var ymin = mercY(south * RadiansInDegree);
        ymax = mercY(north * RadiansInDegree);
        xFactor = map_width / ((east - west) * RadiansInDegree);
        yFactor = map_height / (ymax - ymin);
    }

    /// <param name="lat">Radians.</param>
    public static float mercY(float lat) => MathF.Log(MathF.Tan(lat / 2 + QuarterPi));

    /// <summary>From the map's top left. Places beyond its bounds lie outside it.</summary>
    public static Vector2 MapProject(float lat, float lon) =>
        new((lon * RadiansInDegree - west) * xFactor, (ymax - mercY(lat * RadiansInDegree)) * yFactor);
}
