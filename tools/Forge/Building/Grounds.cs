/*
 * Builds the surroundings of the training pitch as two meshes around the centre spot: Lawn makes
 * the flat grass, and Build everything that stands on it. Build walks once around the four corners
 * of the fence, adding a side of fence and a row of trees further out, then places lamps and club
 * house behind the side at positive z. Sizes and places come from constants and sines, so each
 * call gives the same shapes.
 */
namespace Forge.Building;

/// <summary>What lies around the training pitch: lawn, a fence with its screen, lamps, the club house and trees.</summary>
static class Grounds
{
    // Metres
    const float FenceX = 36, FenceZ = 53, FenceHeight = 5, ScreenHeight = 1.6f, Panel = 4, Horizon = 260;

    static readonly SKColor steel = new(0xFF8892A8), navy = new(0xFF1D2A6B), coral = new(0xFFFF7A52), plaster = new(0xFFF3E9D6),
        roof = new(0xFFB0483A), lit = new(0xFFFFD98A), bark = new(0xFF5A4030), grass = new(0xFF356B2C);
    static readonly SKColor[] leaves = [new(0xFF2C6B38), new(0xFF3B8040), new(0xFF235A3A), new(0xFF548F3C)];

    /// <summary>From the edges of the pitch's own grass to the horizon.</summary>
    public static MeshBuilder Lawn()
    {
        const float X = Bowl.HalfWidth + 1, Z = Bowl.HalfLength + 1;
        var shape = new MeshBuilder { Color = grass };
        // The first two strips take the full width beyond the pitch's ends, and the other two only
        // fill the sides between them. So nothing overlaps, and a hole of 76 by 110 metres stays
        // open for the pitch.
        Strip(-Horizon, Horizon, Z, Horizon);
        Strip(-Horizon, Horizon, -Horizon, -Z);
        Strip(-Horizon, -X, -Z, Z);
        Strip(X, Horizon, -Z, Z);
        return shape;

        void Strip(float left, float right, float near, float far) =>
            shape.Quad(new(left, 0, near), new(right, 0, near), new(right, 0, far), new(left, 0, far));
    }

    public static MeshBuilder Build()
    {
        var shape = new MeshBuilder();
        Vector3[] corners = [new(-FenceX, 0, FenceZ), new(FenceX, 0, FenceZ), new(FenceX, 0, -FenceZ), new(-FenceX, 0, -FenceZ)];
        foreach (var (i, corner) in corners.Index())
        {
            // The remainder leads the last corner back to the first, which closes the ring. The
            // corners must stay in order around the pitch, or sides would cut across it.
            Fence(shape, corner, corners[(i + 1) % corners.Length]);
            Trees(shape, corner * 1.42f, corners[(i + 1) % corners.Length] * 1.42f);
        }
        foreach (var x in new[] { -24f, 24 }) Lamp(shape, new(x, 0, FenceZ + 1));
        ClubHouse(shape, new(-15, 0, FenceZ + 8));
        return shape;
    }

    static void Fence(MeshBuilder shape, Vector3 start, Vector3 end)
    {
        // Rounding down and then stretching the step makes the panels fill the side exactly: 106
        // metres give 26 panels of about 4.08 metres. A side must be at least one Panel long to
        // get any.
        var panels = (int)(Vector3.Distance(start, end) / Panel);
        var step = (end - start) / panels;
        for (var i = 0; i < panels; i++)
        {
            var foot = start + step * i;
            shape.Face(navy.Dimmed(i % 2 == 0 ? 1 : 0.86f), foot, step, Vector3.UnitY * ScreenHeight);
            shape.Face(coral, foot with { Y = ScreenHeight }, step, Vector3.UnitY * 0.14f);
            // Only the start of a panel gets a post; the one at the side's end is the first post
            // of the next side.
            shape.Box(foot - new Vector3(0.05f, 0, 0.05f), foot + new Vector3(0.05f, FenceHeight, 0.05f), steel);
        }
        shape.Beam(start with { Y = FenceHeight }, end with { Y = FenceHeight }, 0.06f, steel);
    }

    static void Trees(MeshBuilder shape, Vector3 from, Vector3 to)
    {
        const int count = 22;
        for (var i = 0; i < count; i++)
        {
            var size = 3.6f + MathF.Sin(i * 2.4f);
            // Scaling the foot moves a tree up to 5 percent towards or away from the centre spot,
            // which breaks up the straight row. The share stops at 21/22, as the next side plants
            // the corner.
            var foot = Vector3.Lerp(from, to, i / (float)count) * (1 + 0.05f * MathF.Sin(i * 4.1f));
            shape.Color = bark;
            shape.Limb(foot, foot with { Y = size }, 0.4f, 0.3f, sides: 5, rings: 4);
            shape.Color = leaves[i % leaves.Length];
            shape.Ball(foot with { Y = size * 1.5f }, size, sides: 10);
            shape.Ball(foot + new Vector3(MathF.Cos(i), size * 2.3f, 0), size * 0.7f, sides: 10);
        }
    }

    static void Lamp(MeshBuilder shape, Vector3 foot)
    {
        const float height = 14;
        shape.Box(foot - new Vector3(0.14f, 0, 0.14f), foot + new Vector3(0.14f, height, 0.14f), steel);
        shape.Box(foot + new Vector3(-1.6f, height, -0.2f), foot + new Vector3(1.6f, height + 1, 0.2f), steel);
        // The lamps face negative z, towards the pitch, 0.1 before their housing.
        for (var i = 0; i < 3; i++)
            shape.Face(SKColors.White, foot + new Vector3(i - 1.4f, height + 0.15f, -0.3f), Vector3.UnitX * 0.8f, Vector3.UnitY * 0.7f);
    }

    static void ClubHouse(MeshBuilder shape, Vector3 corner)
    {
        const float width = 21, height = 5.2f, depth = 7;
        shape.Box(corner, corner + new Vector3(width, height, depth), plaster);
        shape.Face(roof, corner + new Vector3(-0.8f, height - 0.2f, -0.8f), Vector3.UnitX * (width + 1.6f), new(0, 2.6f, depth / 2));
        // Windows start at 1, 3.5 and so on to 18.5; the last ends at 20, leaving a metre of wall
        // at both ends.
        for (var x = 1f; x < width - 1; x += 2.5f)
            shape.Face(lit, corner + new Vector3(x, 2.8f, -0.1f), Vector3.UnitX * 1.5f, Vector3.UnitY * 1.4f);
    }
}
