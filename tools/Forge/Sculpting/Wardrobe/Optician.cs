/*
 * Builds glasses from the outline of the right lens, a function that is positive inside the glass.
 * Frame and Lens combine it with Before, the distance from a bent plane, to get a wire or a thin
 * plate. Both work in a small, finely sculpted box, cut at x = 0 and paired to make the left side.
 */
using static System.MathF;
using static Forge.Sculpting.Field;
using static Forge.Sculpting.Patches;

namespace Forge.Sculpting;

/// <summary>The avatar's glasses: a frame, and lenses where they are dark. A model is the outline of its right lens.</summary>
static class Optician
{
    const float EyeLevel = 1.678f;

    /// <summary>
    /// Min reaches 4 mm past the middle, so the cut at x = 0 falls inside the box.
    /// </summary>
    static readonly Piece half = Hatter.Block with
    {
        Min = new(-.004f, 1.63f, -.03f), Max = new(.10f, 1.72f, .12f), Cell = .0011f, IsPair = true,
    };

    public static Dictionary<string, Piece[][]> Meshes() => new()
    {
        ["Gafas"] = [[Frame(Drop, .0016f)], [Lens(Drop)]],
        ["GafasRedondas"] = [[Frame(Round, .0017f)]],
        ["GafasPasta"] = [[Frame(Square, .0036f)]],
        ["GafasDeporte"] = [[Frame(Visor, .0024f)], [Lens(Visor)]],
    };

    static float Round(Vector3 p) => InOval(p.X - .034f, p.Y - EyeLevel, .022f, .021f);

    static float Square(Vector3 p) => -Carve(Abs(p.X - .036f) - .025f, .016f - Abs(p.Y - EyeLevel), .016f);

    /// <summary>
    /// Join takes the lesser value softly, and with values positive inside that intersects: the
    /// oval loses its top above 1.695.
    /// </summary>
    static float Drop(Vector3 p) => Join(InOval(p.X - .037f, p.Y - 1.676f + .22f * (p.X - .037f), .027f, .024f), 1.695f - p.Y, .008f);

    static float Visor(Vector3 p) =>
        All(InOval(p.X - .030f, p.Y - 1.682f, .044f, .025f), 1.698f - p.Y, -InOval(p.X, p.Y - 1.655f, .014f, .024f));

    /// <summary>Metres before the bent plane in which the lenses lie.</summary>
    static float Before(Vector3 p) => p.Z - .103f + 4.2f * p.X * p.X;

    static Piece Lens(Shape outline) => half.Solid(p => Max(-outline(p), Abs(Before(p)) - .0012f), 500) with { Keep = p => p.X };

    static Piece Frame(Shape outline, float thickness) => half.Solid(p =>
    {
        // Both coordinates are zero only on the outline within the bent plane, so the length is
        // the distance to that curve.
        var rim = new Vector2(outline(p), Before(p)).Length() - thickness;
        var bar = new Vector2(p.Y - 1.687f, Before(p)).Length() - thickness;
        // Keeps the bar only outside the glass and up to x = .074, which leaves the bridge and the
        // hinge. The temple starts there, where the bent plane is at z = .080.
        var bridgeAndHinge = Max(Max(bar, outline(p)), p.X - .074f);
        var temple = Cone(p, new(.074f, 1.687f, .080f), new(.082f, 1.692f, -.012f), thickness, thickness);
        return Join(Join(rim, bridgeAndHinge, .001f), temple, .002f);
    }, 1100) with { Keep = p => p.X };
}
