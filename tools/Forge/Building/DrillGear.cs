/*
 * Builds one piece of drill gear per call, in a fresh MeshBuilder, with its front towards negative
 * z. Both dummies share Figure, while Rings and Torus take their circles from Around, which lies
 * in the xy plane, so targets and hoops stand upright. Limb and Ball use the builder's current
 * Color, which must be set before them; boxes, faces and sheets are given their colours.
 */
namespace Forge.Building;

/// <summary>What stands on the pitch in a drill, in metres. Its front faces whoever attacks.</summary>
static class DrillGear
{
    static readonly SKColor yellow = new(0xFFFFCE2E), red = new(0xFFEE3A3A), blue = new(0xFF2F62E0), white = new(0xFFF6F6F6),
        steel = new(0xFF59627A), rubber = new(0xFF26282F), orange = new(0xFFFF7A2E), wood = new(0xFFD9A25F);

    public static MeshBuilder Dummy() => Figure(yellow);

    public static MeshBuilder KnockDownDummy()
    {
        var shape = Figure(blue);
        // The shoulder bar reaches forward to z = -0.08, and the rings' upper edge at 1.47 crosses
        // it, so they are drawn in front of it at -0.1.
        Rings(shape, new(0, 1.2f, -0.1f), 0.27f);
        return shape;
    }

    static MeshBuilder Figure(SKColor color)
    {
        var shape = new MeshBuilder { Color = color };
        shape.Ball(new(0, 1.68f, 0), 0.13f, sides: 12).Limb(new(-0.22f, 1.45f, 0), new(0.22f, 1.45f, 0), 0.08f, 0.08f);
        // The ribs fan out upwards: the outermost go from 0.16 off the middle to 0.22, where the
        // shoulder bar ends.
        for (var rib = -2; rib <= 2; rib++) shape.Limb(new(rib * 0.08f, 0.75f, 0), new(rib * 0.11f, 1.42f, 0), 0.055f, 0.065f, sides: 8);
        shape.Color = steel;
        foreach (var x in new[] { -0.13f, 0.13f }) shape.Limb(new(x, 0, 0), new(x, 0.75f, 0), 0.03f, 0.03f, sides: 6);
        shape.Box(new(-0.28f, 0, -0.18f), new(0.28f, 0.06f, 0.18f), rubber);
        return shape;
    }

    /// <summary>Two units across, around its middle.</summary>
    public static MeshBuilder Bullseye()
    {
        var shape = new MeshBuilder();
        Rings(shape, default, 0.95f);
        // The tube covers the rings' edge and reaches 0.95 + 0.05 = 1, which gives the width of
        // two units.
        return Torus(shape, 0.95f, 0.05f, white);
    }

    static void Rings(MeshBuilder shape, Vector3 middle, float radius)
    {
        SKColor[] colors = [yellow, red, white, red];
        // Each colour gets a quarter of the radius, from the inside out: of 0.95, ring 1 covers
        // 0.2375 to 0.475. Ring 0 starts at radius 0 and so is a full disc.
        foreach (var (ring, color) in colors.Index())
            shape.Sheet(24, 1, (around, outwards) =>
                new(middle + Around(around) * radius * (ring + outwards) / colors.Length, default, color));
    }

    /// <summary>One unit wide and high.</summary>
    public static MeshBuilder Rebounder()
    {
        var shape = new MeshBuilder();
        shape.Box(new(-0.5f, 0, -0.06f), new(0.5f, 1, 0.06f), white);
        // Each panel lies 0.01 before the surface behind it, because surfaces in one plane would
        // flicker.
        shape.Face(blue, new(-0.47f, 0.05f, -0.07f), Vector3.UnitX * 0.94f, Vector3.UnitY * 0.9f);
        shape.Face(yellow, new(-0.47f, 0.66f, -0.08f), Vector3.UnitX * 0.94f, Vector3.UnitY * 0.12f);
        return shape;
    }

    public static MeshBuilder Rails()
    {
        var shape = new MeshBuilder();
        foreach (var z in new[] { -0.2f, 0.14f }) shape.Box(new(-3, 0, z), new(3, 0.04f, z + 0.06f), SKColors.Silver);
        return shape;
    }

    public static MeshBuilder Hoop() => Torus(new(), 1, 0.06f, orange);
    public static MeshBuilder Tyre() => Torus(new(), 0.36f, 0.14f, rubber);
    public static MeshBuilder Pole() => new MeshBuilder { Color = white }.Limb(default, Vector3.UnitY, 0.03f, 0.03f, sides: 8);

    /// <summary>Two cones that make a gate.</summary>
    public static MeshBuilder Cones()
    {
        var shape = new MeshBuilder { Color = orange };
        foreach (var x in new[] { -1.2f, 1.2f }) shape.Limb(new(x, 0, 0), new(x, 0.36f, 0), 0.14f, 0.025f);
        return shape;
    }

    public static MeshBuilder Crate()
    {
        var shape = new MeshBuilder();
        for (var layer = 0; layer < 4; layer++)
            shape.Box(new(-0.5f, layer / 4f, -0.5f), new(0.5f, (layer + 1) / 4f, 0.5f), wood.Dimmed(layer % 2 == 0 ? 0.85f : 1));
        return shape;
    }

    /// <summary>
    /// The factor 1 - across narrows the cloth to a point: it spans heights 0.7 to 1 at the pole
    /// and meets at 0.85.
    /// </summary>
    public static MeshBuilder Pennant() =>
        Pole().Sheet(1, 1, (across, up) => new(new(across * 0.45f, 0.85f + (up - 0.5f) * 0.3f * (1 - across), 0), default, red));

    /// <summary>
    /// Thickness is the radius of the tube, so a tyre measures 0.36 + 0.14 = 0.5 to its outside and
    /// 0.22 to its hole.
    /// </summary>
    static MeshBuilder Torus(MeshBuilder shape, float radius, float thickness, SKColor color) => shape.Sheet(28, 8, (around, tube) =>
    {
        var (sin, cos) = MathF.SinCos(tube * MathF.Tau);
        var normal = Around(around) * cos + Vector3.UnitZ * sin;
        return new(Around(around) * radius + normal * thickness, default, color, normal);
    });

    static Vector3 Around(float share) => new(MathF.Cos(share * MathF.Tau), MathF.Sin(share * MathF.Tau), 0);
}
