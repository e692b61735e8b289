namespace Engine.Space;

/// <summary>A light that a camera brings along in place of the scene's. It has no shadows and no haze.</summary>
/// <param name="Sun">The direction to the light.</param>
public sealed record Lighting(Vector3 Sun, SKColor SunLight, float Strength, SKColor SkyLight, SKColor GroundLight)
{
    /// <summary>Warm from the front and above, with the blue and violet of the menus all around.</summary>
    public static Lighting Portrait { get; } =
        new(Vector3.Normalize(new(0.45f, 0.6f, 0.75f)), new(255, 244, 226), 1.05f, new(168, 178, 226), new(112, 96, 150));
}
