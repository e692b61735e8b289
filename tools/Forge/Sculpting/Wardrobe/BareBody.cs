/*
 * Models the bare body as one field, Whole, blended from chest, pelvis and head, and cuts the
 * trunk's slots out of it. Face, hands, arms, legs and feet reuse Tailor's pieces, with a single
 * level of detail and new cuts where needed. Shapes fold a point onto the right side first, so a
 * limb or muscle described once appears on both.
 */
using static System.MathF;
using static Forge.Sculpting.Field;
using static Forge.Sculpting.Physique;

namespace Forge.Sculpting;

/// <summary>The avatar under his clothes, in the parts that clothes can cover. Neighbours overlap a little, so no seam opens.</summary>
static class BareBody
{
    /// <summary>
    /// Both neighbours pass a shared height by Overlap, so they have 16 mm in common: at the waist
    /// one begins at .972 and the other ends at .988.
    /// </summary>
    const float Waist = .98f, Thigh = .71f, BelowKnee = .42f, AboveFoot = .085f, Overlap = .008f;

    /// <summary>In the order of the game's BodySlot.</summary>
    public static Piece[][] Slots() =>
    [
        [Skin(Tailor.Face, 4600)],
        [Skin(Tailor.Hands, 900)],
        [Limb(BelowKnee, Thigh)],
        [Feet],
        [Trunk(3200, p => Min(Min(p.Y - Waist + Overlap, 1.512f - p.Y), .205f - Abs(p.X)))],
        [Trunk(1200, p => Min(Waist + Overlap - p.Y, p.Y - Thigh + Overlap))],
        [Skin(Tailor.Arms, 700)],
        [Trunk(900, p => Min(Min(Abs(p.X) - .195f, p.Y - 1.1f), BeforeCuff(p) - .02f))],
        [Limb(AboveFoot, BelowKnee)],
    ];

    static Piece Skin(Piece piece, int triangles) => piece with { Triangles = [triangles], Surroundings = Whole };

    /// <summary>
    /// Skin less than 1 cm outside the neck hole and above 1.45 follows the head's bones, the rest
    /// the trunk's. The box ends at .68 and 1.53, so a cut handed in must lie between them.
    /// </summary>
    static Piece Trunk(int most, Shape keep) => new(Part.Skin, Whole, new(-.36f, .68f, -.15f), new(.36f, 1.53f, .15f), .007f, [most])
    {
        Keep = keep,
        Bones = p => p.Y > 1.45f && NeckHole(p) < .01f ? Muscles.Head(p) : Muscles.Trunk(p),
        Surroundings = Whole,
    };

    /// <summary>
    /// The box's floor moves with the cut, 3 cm below it, but its top stays at the .78 of
    /// Tailor.Legs, so a higher limb needs a new Max as well.
    /// </summary>
    static Piece Limb(float from, float to) => Skin(Tailor.Legs, 700) with
    {
        Min = new(.02f, from - .03f, -.12f),
        Keep = p => Min(p.Y - from + Overlap, to + Overlap - p.Y),
    };

    /// <summary>
    /// Bare skin has no hem, and the cells shrink to 3 mm because the small toes are only 7.2 mm in
    /// radius.
    /// </summary>
    static Piece Feet => Skin(Tailor.Boots, 1100) with
    {
        Part = Part.Skin, Shape = Foot, Cell = .003f, Hem = 0, Keep = p => AboveFoot + Overlap - p.Y,
    };

    /// <summary>
    /// Adding to a distance shrinks a shape, so the head's skin lies 2 mm deeper here.
    /// </summary>
    public static float Whole(Vector3 p) => Join(Join(Chest(p), Pelvis(p), .04f), Head.WithoutFeatures(p) + .002f, .02f);

    /// <summary>The chest, with the arms.</summary>
    public static float Chest(Vector3 point)
    {
        var p = Right(point);
        var ribs = Egg(p, new(0, 1.295f, -.002f), new(.153f, .182f, .102f));
        // Stretching Z before measuring flattens the round cone from front to back: a radius of
        // .122 becomes .122 / 1.36 = .090 in depth.
        var d = Join(ribs, Cone(p with { Z = p.Z * 1.36f }, new(0, 1.17f, .004f), new(0, 1.08f, .002f), .122f, .118f), .05f);
        d = Join(d, Egg(p, new(.068f, 1.338f, .056f), new(.076f, .056f, .053f)), .016f);
        d = Join(d, Egg(p, new(.070f, 1.335f, -.058f), new(.072f, .095f, .048f)), .03f);
        d = Join(d, Cone(p, new(.030f, 1.440f, -.024f), Shoulder + new Vector3(-.026f, -.006f, 0), .050f, .044f), .035f);
        var deltoid = Cone(p, Shoulder + ArmWay * .012f, Shoulder + ArmWay * .06f, .053f, .049f);
        // Subtracting swells the surface, here by 3.4 mm at most.
        return Join(d, Join(Arm(p), deltoid, .008f), .016f) - Belly(p);
    }

    /// <summary>Three rows of muscle on each side of a groove.</summary>
    static float Belly(Vector3 p) =>
        .0034f * Rise(0, .016f, p.X) * Rise(.068f, .042f, p.X) * Rise(1.27f, 1.24f, p.Y) * Rise(1.03f, 1.08f, p.Y) * Rise(0, .05f, p.Z)
        * (.65f + .35f * Sin(p.Y * 104));

    /// <summary>The pelvis, with the legs.</summary>
    public static float Pelvis(Vector3 point)
    {
        var p = Right(point);
        var hips = Cone(p with { Z = p.Z * 1.36f }, new(0, 1.04f, .002f), new(0, .935f, -.002f), .120f, .130f);
        var seat = Egg(p, new(.060f, .885f, -.030f), new(.076f, .084f, .076f));
        // The leg gets up to 22 mm thinner between .78 and .94, so that hips and seat shape the
        // top.
        return Join(Join(hips, seat, .03f), Leg(p) + .022f * Rise(.78f, .94f, p.Y), .025f);
    }

    /// <summary>A point as seen from the ground under the right ankle.</summary>
    public static Vector3 OnFoot(Vector3 point) => Right(point) - new Vector3(Ankle.X, 0, Ankle.Z);

    public static float Foot(Vector3 point)
    {
        var p = OnFoot(point);
        var heel = Egg(p, new(0, .040f, -.022f), new(.029f, .034f, .038f));
        var instep = Cone(p, new(0, .056f, .004f), new(0, .028f, .095f), .028f, .018f);
        var d = Join(Join(heel, instep, .02f), Egg(p, new(.002f, .024f, .095f), new(.038f, .016f, .052f)), .02f);
        for (var toe = 0; toe < 5; toe++)
        {
            // Toe 0 is the thick one and has 3 mm more room beside it. The others stand 13.5 mm
            // apart with radii of 7.2 mm, so they just touch and blend.
            var root = new Vector3(-.022f + toe * .0135f + (toe > 0 ? .003f : 0), .022f, .125f - toe * .005f);
            var radius = toe == 0 ? .0105f : .0072f;
            d = Join(d, Cone(p, root, root + new Vector3(0, -.003f, .040f - toe * .004f), radius, radius), .003f);
        }
        // Leg wants the point in body space, not p. The carve then keeps what is above .010, which
        // gives a flat sole.
        return Carve(Join(d, Leg(Right(point)), .012f), p.Y - .010f, .004f);
    }
}
