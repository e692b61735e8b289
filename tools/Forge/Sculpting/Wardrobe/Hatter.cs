/*
 * Makes each hat, wig, mask or headset from Block, a crown-shaped piece bound wholly to the head
 * bone. A with expression gives Block a new shape and cut, Solid adds closed things such as peaks
 * and bobbles, and Patch lifts bands and trimmings off a finished surface. Patch and Solid replace
 * Keep, so a different cut for their result has to be set after the call.
 */
using static System.MathF;
using static Forge.Sculpting.Field;
using static Forge.Sculpting.Patches;

namespace Forge.Sculpting;

/// <summary>What the avatar wears on his head, slot by slot. Hats sit on clipped hair; headphones leave room for a style.</summary>
static class Hatter
{
    const float SkullMiddle = -.008f;

    /// <summary>Stiff, and as large as any hat.</summary>
    public static Piece Block { get; } = new(Part.Shirt, Crown, new(-.18f, 1.60f, -.21f), new(.18f, 1.96f, .21f), .003f, [1400])
    {
        Keep = _ => 1,
        Bones = _ => [new(Bone.Head, 1)],
        Hem = .006f,
        Surroundings = Head.Shape,
    };

    /// <summary>
    /// The backward cap mirrors Z about the skull's middle and tips the peak. A point at z = -.106
    /// lands at z = .090 in the cap's space and .0154 higher, so the peak sits that much lower at
    /// the back.
    /// </summary>
    public static Dictionary<string, Piece[][]> Meshes() => new()
    {
        ["Gorra01"] = Cap(p => p),
        ["GorraAtras"] = Cap(p => new(p.X, p.Y + .10f * p.Z + .026f, 2 * SkullMiddle - p.Z)),
        ["Gorro"] = BobbleHat(),
        ["Sombrero"] = Trilby(),
        ["Fiesta"] = PartyHat(),
        ["Payaso"] = [[Block.Solid(Wig, 4200)], [Block.Solid(p => Ball(p, new(0, 1.652f, .108f), .021f), 300)]],
        ["Cascos"] = Headphones(),
        ["Mascara"] = WrestlersMask(),
    };

    static float Crown(Vector3 p) => Egg(p, new(0, 1.716f, SkullMiddle), new(.086f, .100f, .107f));

    /// <summary>
    /// The edge climbs 13 mm for each 10 cm forward: 1.705 at z = -.1 and 1.731 at z = .1.
    /// </summary>
    static float AboveBrow(Vector3 p) => p.Y - 1.718f - .13f * p.Z;

    /// <param name="worn">From the head to the cap's own space.</param>
    static Piece[][] Cap(Func<Vector3, Vector3> worn)
    {
        var crown = Block with { Shape = p => Crown(p) + Seams(p), Keep = p => AboveBrow(p), Triangles = [2200] };
        // Cuts away the part of the peak more than 3 mm inside the crown, and leaves that much
        // sunk in so no gap shows.
        var peak = Block.Solid(p => Peak(worn(p)), 700) with { Keep = p => Crown(p) + .003f };
        var button = Block.Solid(p => Egg(p, new(0, 1.816f, SkullMiddle), new(.009f, .005f, .009f)), 80);
        // Worn(p).Z is positive on the side of the peak only, otherwise the oval would mark both
        // front and back.
        var badge = crown.Patch(.0025f, p => Min(InOval(p.X, p.Y - 1.768f, .019f, .017f), worn(p).Z), 120);
        return [[crown], [peak, button, badge]];

        // The sine reaches zero at six angles round the head, none of them straight ahead. Each
        // gives a groove up to 1.4 mm deep, as adding to a distance moves the surface inwards.
        static float Seams(Vector3 p) => .0014f * Rise(.12f, 0, Abs(Sin(Atan2(p.X, p.Z - SkullMiddle) * 3 + PI / 2)));

        static float Peak(Vector3 p)
        {
            // A curved sheet 6.4 mm thick that droops to the sides, by 2.6 * .07 * .07 = .013 at x
            // = .07.
            var sheet = Abs(p.Y - 1.742f + 2.6f * p.X * p.X + .20f * (p.Z - .09f)) - .0032f;
            return Carve(sheet, InOval(p.X, p.Z - .088f, .078f, .088f), .003f);
        }
    }

    static Piece[][] BobbleHat()
    {
        // The finer cells are for the 36 ribs, which stand out by only 1.1 mm and fade from 1.79
        // to 1.83, where they would crowd together.
        var wool = Block with { Shape = Wool, Keep = p => p.Y - 1.700f - .22f * p.Z, Triangles = [3600], Cell = .0024f };
        var bobble = Block.Solid(p => Ball(p, new(0, 1.848f, -.022f), .026f) - .002f * Barber.Curls(p, 420), 900);
        return [[wool], [wool.Patch(.006f, p => .034f - wool.Keep(p), 2400), bobble]];

        static float Wool(Vector3 p) =>
            Egg(p, new(0, 1.716f, -.010f), new(.086f, .114f, .106f)) - .0011f * Sin(Atan2(p.X, p.Z + .01f) * 36) * Rise(1.83f, 1.79f, p.Y);
    }

    static Piece[][] Trilby()
    {
        var felt = Block with { Shape = Felt, Keep = AboveBrow };
        return [[felt, Block.Solid(Brim, 1200)], [felt.Patch(.002f, p => .030f - AboveBrow(p))]];

        static float Felt(Vector3 p)
        {
            // Squeezing Z makes the tube oval: a radius of .090 becomes .090 / .82 = .110 in
            // depth.
            var tube = Cone(p with { Z = (p.Z - SkullMiddle) * .82f }, new(0, 1.70f, 0), new(0, 1.86f, 0), .090f, .070f);
            var dent = Egg(p, new(0, 1.845f, SkullMiddle), new(.034f, .026f, .070f));
            return Carve(Carve(tube, 1.834f - p.Y, .018f), dent, .014f);
        }

        static float Brim(Vector3 p)
        {
            // Lifts the brim at the sides and behind z = -.06: about 16 mm at x = .12 and 13 mm at
            // z = -.15.
            var curl = 1.1f * p.X * p.X + 1.6f * Min(0, p.Z + .06f) * Min(0, p.Z + .06f);
            return Carve(Abs(AboveBrow(p) + .008f - curl) - .0035f, InOval(p.X, p.Z - SkullMiddle, .128f, .152f), .003f);
        }
    }

    static Piece[][] PartyHat()
    {
        // The tip is 3 cm to the side over a rise of 13.7 cm, so the hat leans by about 12
        // degrees. Keep and Frill measure along this axis, not along Y.
        Vector3 foot = new(.012f, 1.778f, 0), tip = new(.042f, 1.915f, 0);
        var up = Vector3.Normalize(tip - foot);
        var cone = Block with { Shape = p => Cone(p, foot, tip, .054f, .003f), Keep = p => Vector3.Dot(p - foot, up) };
        return [[cone], [Block.Solid(p => Min(Ball(p, tip, .014f), Frill(p)) - .0025f * Barber.Curls(p, 380), 2000)]];

        float Frill(Vector3 p)
        {
            var height = Vector3.Dot(p - foot, up);
            // Distance to a circle of radius .055 round the axis, less 9 mm, gives a ring.
            return new Vector2((p - foot - up * height).Length() - .055f, height).Length() - .009f;
        }
    }

    static float Wig(Vector3 p)
    {
        var puffs = Join(Ball(Right(p), new(.078f, 1.742f, -.020f), .052f), Ball(p, new(0, 1.790f, -.004f), .062f), .03f);
        return Join(puffs, Egg(p, new(0, 1.715f, -.066f), new(.085f, .085f, .066f)), .03f) - .005f * Barber.Curls(p, 210);
    }

    static Piece[][] Headphones()
    {
        return [[Block.Solid(p => Join(Band(p), Disc(p, .108f, .011f, .031f), .006f), 1800)], [Block.Solid(Cushions, 900)]];

        static float Band(Vector3 p)
        {
            var arch = Abs(InOval(p.X, p.Y - 1.700f, .114f, .140f)) - .004f;
            return Carve(Carve(arch, .012f - Abs(p.Z + .008f), .003f), p.Y - 1.68f, .003f);
        }

        // One pair lies against the ears, from .078 to .100, and meets the cups that begin at
        // .097. The other stands 3 mm out of the cups, which end at .119.
        static float Cushions(Vector3 p) => Min(Disc(p, .089f, .011f, .036f), Disc(p, .118f, .004f, .016f));

        static float Disc(Vector3 p, float x, float halfThickness, float radius) =>
            Carve(Abs(Abs(p.X) - x) - halfThickness, InOval(p.Z + .008f, p.Y - 1.670f, radius, radius * 1.2f), .008f);
    }

    static Piece[][] WrestlersMask()
    {
        // Block's box ends at 1.60, too high for the neck edge, which falls to about 1.54 at the
        // front, so Min is lowered.
        var mask = Block with
        {
            Shape = p => Join(Head.WithoutFeatures(p) - .007f, Head.Shape(p) - .005f, .012f),
            Min = new(-.12f, 1.51f, -.14f),
            Keep = p => Min(p.Y - 1.562f + .2f * p.Z, OffHoles(p)),
            Bones = Muscles.Head,
            Triangles = [3600],
        };
        // Trims the holes with an 8 mm border and adds the flame. Patch also applies the mask's
        // own Keep, so the holes stay open.
        return [[mask], [mask.Patch(.0015f, p => Max(.008f - OffHoles(p), Flame(p)), 1600)]];

        // Behind z = .02 there are no holes. Without this test the ovals, which ignore Z, would
        // also pierce the back of the head.
        static float OffHoles(Vector3 p) => p.Z < .02f ? 1 : Min(
            -InOval(Abs(p.X) - .033f, p.Y - 1.672f - .22f * Abs(p.X), .022f, .0135f), -InOval(p.X, p.Y - 1.618f, .030f, .024f));

        static float Flame(Vector3 p) => Min(InOval(p.X, p.Y - 1.765f, .014f, .056f), p.Z + .02f);
    }
}
