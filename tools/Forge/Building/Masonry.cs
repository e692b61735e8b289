namespace Forge.Building;

/// <summary>Shapes whose light is painted into their colours, so that drawing them costs next to nothing.</summary>
static class Masonry
{
    const float TopLight = 1, FrontLight = 0.8f, SideLight = 0.62f;

    public static SKColor Dimmed(this SKColor color, float light) =>
        new((byte)(color.Red * light), (byte)(color.Green * light), (byte)(color.Blue * light), color.Alpha);

    /// <summary>A strip across a bay, or a part of its width, between two points of the cross-section.</summary>
    public static void Band(this MeshBuilder shape, Bay bay, Rim low, Rim high, Vector2 repeats = default, float from = 0, float to = 1) =>
        shape.Sheet(1, 1, (across, up) =>
        {
            var rim = up == 0 ? low : high;
            return new(bay.At(float.Lerp(from, to, across), rim.Section), new Vector2(across, 1 - up) * repeats, rim.Color);
        });

    /// <summary>A block between two opposite corners. Its bottom is never seen.</summary>
    public static void Box(this MeshBuilder shape, Vector3 low, Vector3 high, SKColor color)
    {
        shape.Face(color.Dimmed(TopLight), low with { Y = high.Y }, Vector3.UnitX * (high - low), Vector3.UnitZ * (high - low));
        foreach (var x in new[] { low.X, high.X })
            shape.Face(color.Dimmed(FrontLight), low with { X = x }, Vector3.UnitZ * (high - low), Vector3.UnitY * (high - low));
        foreach (var z in new[] { low.Z, high.Z })
            shape.Face(color.Dimmed(SideLight), low with { Z = z }, Vector3.UnitX * (high - low), Vector3.UnitY * (high - low));
    }

    /// <summary>A flat surface from a corner along two edges.</summary>
    public static void Face(this MeshBuilder shape, SKColor color, Vector3 corner, Vector3 width, Vector3 height) =>
        shape.Sheet(1, 1, (across, up) => new(corner + width * across + height * up, new(across, 1 - up), color));

    /// <summary>A steel bar. Two crossed strips look the same from the pitch.</summary>
    public static void Beam(this MeshBuilder shape, Vector3 from, Vector3 to, float thickness, SKColor color)
    {
        var along = to - from;
        var side = Vector3.Normalize(Vector3.Cross(along, new(0.01f, 1, 0))) * thickness;
        var up = Vector3.Normalize(Vector3.Cross(side, along)) * thickness;
        shape.Face(color, from - side / 2, side, along);
        shape.Face(color.Dimmed(FrontLight), from - up / 2, up, along);
    }
}

/// <summary>One edge of a band: where it runs, and the colour there.</summary>
readonly record struct Rim(Section Section, SKColor Color);
