/*
 * Builds each shoe from one last, Tailor's boot in a taller box with finer cells. Laced shapes an
 * upper from padding and collar height, then lifts patches off it for sole, rim and laces, so
 * these follow any change to the upper. Slides start from the bare foot instead and use the last
 * only to carry a solid sole.
 */
using static System.MathF;
using static Forge.Sculpting.Field;
using static Forge.Sculpting.Patches;
using static Forge.Sculpting.Physique;

namespace Forge.Sculpting;

/// <summary>The avatar's shoes: upper, sole, and laces or straps.</summary>
static class Cobbler
{
    static readonly Piece last = Tailor.Boots with
    {
        Max = Ankle + new Vector3(.07f, .13f, .23f), Cell = .003f, Triangles = [1100], Surroundings = BareBody.Whole,
    };

    public static Dictionary<string, Piece[][]> Meshes() => new()
    {
        ["Chanclas01"] = Slides(),
        ["Botines02"] = Laced(padding: .005f, collar: .165f, sole: .024f),
        ["Zapatos03"] = Laced(padding: .001f, collar: .088f, sole: .013f),
        ["Zapatillas04"] = Laced(padding: .004f, collar: .092f, sole: .027f),
        ["Zapatillas05"] = Laced(padding: .007f, collar: .140f, sole: .030f),
    };

    static Piece[][] Laced(float padding, float collar, float sole)
    {
        var upper = last with { Shape = Upper, Keep = p => collar + .25f * Max(0, BareBody.OnFoot(p).Z - .02f) - p.Y };
        // Upper.Keep is the depth below the collar, so this leaves a band 12 mm deep along the
        // edge.
        var rim = upper.Patch(.003f, p => .012f - upper.Keep(p), 260);
        return [[upper], [upper.Patch(.0035f, p => sole + Max(0, BareBody.OnFoot(p).Z - .13f) * .16f - p.Y, 600)], [rim, Laces(upper)]];

        float Upper(Vector3 p)
        {
            var shaft = Cone(BareBody.OnFoot(p), new(0, .07f, -.004f), new(-.009f, .19f, -.003f), .036f, .042f);
            // Padding counts twice over the toes, once in the cap's height and once in the final
            // offset: .007 makes .022 into .036.
            var toeCap = Egg(BareBody.OnFoot(p), new(0, .028f, .125f), new(.038f, .022f + padding, .062f));
            return Join(Join(Boot(p), shaft, .006f), toeCap, .008f) - padding;
        }
    }

    static Piece Laces(Piece upper) => (upper with { Cell = .002f }).Patch(.003f, point =>
    {
        var p = BareBody.OnFoot(point);
        // Lines of equal height minus length slant across the instep. The remainder is the
        // distance to the nearest multiple of .021, so each lace is 7.2 mm wide on that scale.
        var upTheFoot = p.Y - p.Z;
        return All(.017f - Abs(p.X), .0036f - Abs(IEEERemainder(upTheFoot, .021f)), InBand(p.Z, .02f, .115f), p.Y - .04f);
    }, 400);

    static Piece[][] Slides()
    {
        var foot = last with { Shape = BareBody.Foot, Keep = p => p.Y - .011f };
        return [[foot.Patch(.005f, p => InBand(BareBody.OnFoot(p).Z, .062f, .120f))], [last.Solid(Sole, 500)]];

        static float Sole(Vector3 point)
        {
            var p = BareBody.OnFoot(point);
            // With Y set to 0 the outline is an endless upright column. The carve keeps it from
            // -.004 to .012, just over the foot's cut at .011.
            var outline = Cone(p with { Y = 0 }, new(0, 0, -.030f), new(.002f, 0, .135f), .037f, .049f);
            return Carve(outline, .008f - Abs(p.Y - .004f), .004f);
        }
    }
}
