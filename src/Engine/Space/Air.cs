namespace Engine.Space;

/// <summary>The air of a place: sky, haze and the light that comes from everywhere. It stays until somebody changes it.</summary>
public static class Air
{
    public static bool HasFog { get; set; }
    public static SKColor FogColor { get; set; }
    /// <summary>Metres from the camera: nothing is hidden before the first, everything from the second on.</summary>
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; }
    /// <summary>Light from above and from the ground.</summary>
    public static SKColor SkyLight { get; set; }
    public static SKColor GroundLight { get; set; }
    /// <summary>Draws the sky. Its values may be changed.</summary>
    public static Material Sky { get; set; } = null!;
    /// <summary>How much darker the picture's corners are than its middle, 0 to 1.</summary>
    public static float Vignette { get; set; }

    static Air() => Clear();

    [OnRestart]
    public static void Clear()
    {
        HasFog = false;
        FogColor = new(76, 95, 131);
        FogStart = 0;
        FogEnd = 1000;
        ClearLight();
    }

    /// <summary>Back to the light of a place that says nothing about its own.</summary>
    internal static void ClearLight()
    {
        SkyLight = new(158, 184, 219);
        GroundLight = new(77, 92, 61);
        Sky = new("sky") { Name = "Sky" };
        Vignette = 0;
    }
}
