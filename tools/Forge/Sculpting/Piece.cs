namespace Forge.Sculpting;

/// <summary>What a point belongs to. The shaders of bodies tell parts apart by these numbers.</summary>
enum Part : byte { Skin, Shirt, Shorts, Socks, Sleeves, Gloves, Boots, Head, Hair, Curls }

/// <summary>One surface: a garment, a bare limb, hair. It is sculpted finely once, then thinned for each level of detail.</summary>
/// <param name="Cell">Metres between the points of the fine sculpture: less than the thinnest detail.</param>
/// <param name="Triangles">How many it may have at each level of detail, the finest first.</param>
sealed record Piece(Part Part, Shape Shape, Vector3 Min, Vector3 Max, float Cell, int[] Triangles)
{
    /// <summary>For each level of detail, the metres below which bumps no longer show in the shading.</summary>
    public static IReadOnlyList<float> Smoothing { get; } = [.0015f, .004f, .010f, .020f];
    const int LevelsWithHems = 2;

    /// <summary>Positive where the piece is kept.</summary>
    public required Shape Keep { get; init; }
    public required Func<Vector3, Pull[]> Bones { get; init; }
    /// <summary>How thick cloth is at its border, in metres.</summary>
    public float Hem { get; init; }
    /// <summary>It is sculpted on his right side, and mirrored to his left.</summary>
    public bool IsPair { get; init; }
    /// <summary>Two numbers for the shader at each point.</summary>
    public Func<Vector3, Vector2> Spot { get; init; } = _ => default;
    /// <summary>What else keeps the sky from it.</summary>
    public Shape Surroundings { get; init; } = Physique.Whole;

    public Sculpture[] Sculpt()
    {
        var thinner = new Thinner(Sculpture.From(Shape, Min, Max, Cell).Cut(Keep));
        var levels = Triangles.Select(thinner.ThinTo).ToArray();
        foreach (var (level, sculpture) in levels.Index())
        {
            sculpture.Plump(Shape, Smoothing[level]);
            if (Hem > 0 && level < LevelsWithHems) sculpture.Hem(Shape, Hem);
        }
        return levels;
    }
}
