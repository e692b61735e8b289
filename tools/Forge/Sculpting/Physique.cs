/*
 * Describes the body and clothes as distance functions, negative inside, built by blending eggs
 * and cones placed relative to the joints of one sculpting pose. Shirt, Shorts and Whole fold the
 * point to the right side themselves; Arm, Leg, Sock, Boot and the glove's strap expect a point
 * that is already there. Garments run on past their ends and are cut by planes. Whole joins the
 * parts into one distance, which pieces use by default to find what shades them.
 */
using static System.MathF;
using static Forge.Sculpting.Field;

namespace Forge.Sculpting;

/// <summary>The shapes of a footballer below the head. Each garment and bare part is a shape of its own, so cloth lies over skin.</summary>
/// <remarks>In all of them p is the point that is asked about and d its distance from what has been joined so far.</remarks>
static class Physique
{
    public const float ShirtBottom = .915f;
    const float HandSize = 1.1f, BareSpread = .06f;

    /// <summary>The posture in which he is sculpted: arms and legs apart, so that the surfaces do not meet.</summary>
    public static Matrix4x4[] Sculpted { get; } = SculptedPose();

    /// <summary>
    /// Static fields are set in the order they are written: Sculpted has to stand above the joints,
    /// and the joints above the directions and ends worked out from them. ArmOut is ArmWay turned a
    /// quarter in the xy plane: an arm straight down, (0, -1, 0), gives (1, 0, 0).
    /// </summary>
    public static readonly Vector3 Shoulder = At(Bone.ArmR), Elbow = At(Bone.ForearmR), Wrist = At(Bone.HandR);
    public static readonly Vector3 Hip = At(Bone.ThighR), Knee = At(Bone.ShinR), Ankle = At(Bone.FootR);
    public static readonly Vector3 ArmWay = Vector3.Normalize(Elbow - Shoulder), ArmOut = new(-ArmWay.Y, ArmWay.X, 0);
    public static readonly Vector3 LegWay = Vector3.Normalize(Knee - Hip);
    public static readonly Vector3 SleeveEnd = Shoulder + ArmWay * .165f, ShortsEnd = Hip + LegWay * .285f;

    static Vector3 At(Bone bone) => Sculpted[(int)bone].Translation;

    static Matrix4x4[] SculptedPose()
    {
        // The foot is turned back by the 6 that the thigh is turned outwards, which suits Boot: it
        // only shifts its point to the ankle and does not rotate it.
        var pose = new Pose();
        foreach (var side in new[] { -1, 1 })
            foreach (var (bone, outward) in new[] { (Bone.ArmR, Sleeves.ModelledOutward), (Bone.ThighR, 6), (Bone.FootR, -6) })
                pose.Turn[(int)bone.Left(side)] = Skeleton.Limb(side, 0, outward, 0);
        return Skeleton.World(pose);
    }

    public static float Shirt(Vector3 point)
    {
        var p = Right(point);
        var ribs = Egg(p, new(0, 1.300f, -.002f), new(.168f, .185f, .116f));
        // Stretching z before the cone flattens the waist from front to back: a radius of .146
        // becomes a depth of .146 / 1.32, about .11.
        var waist = Cone(p with { Z = p.Z * 1.32f }, new(0, 1.13f, .004f), new(0, .90f, -.008f), .146f, .182f);
        var d = Join(ribs, waist, .07f);
        var breast = Egg(p, new(.066f, 1.335f, .062f), new(.082f, .066f, .058f));
        var shoulderBlade = Egg(p, new(.072f, 1.335f, -.066f), new(.078f, .100f, .052f));
        // Breast and shoulder blade lie on opposite sides of z = 0 and do not touch, so a plain
        // Min can combine them for one soft Join.
        d = Join(d, Min(breast, shoulderBlade), .035f);
        var yoke = Cone(p, new(.035f, 1.440f, -.022f), Shoulder + new Vector3(-.026f, -.006f, -.002f), .056f, .050f);
        var nape = Cone(p, new(0, 1.37f, -.030f), new(0, 1.462f, -.026f), .092f, .068f);
        d = Join(Join(d, yoke, .04f), nape, .02f);
        // The tube runs 5 cm past SleeveEnd, so that a cut there meets an open sleeve and not its
        // rounded end.
        d = Join(d, Cone(p, Shoulder + ArmWay * .026f - ArmOut * .004f, SleeveEnd + ArmWay * .05f, .059f, .056f), .026f);
        // Folds gets the unfolded point, or both sides would crease alike. The collar joins
        // afterwards and so stays free of creases.
        return Join(d - Folds(point), Collar(p), .008f);
    }

    /// <summary>Cloth gathers above the hips and hangs from the chest, not quite alike on both sides.</summary>
    static float Folds(Vector3 p)
    {
        var gathers = Sin(p.Y * 62 - Abs(p.X) * 34 + 2.2f * Sin(p.X * 15 + p.Z * 19));
        // The creases reach 2.6 mm in or out. They have full strength from y = 1.0 to 1.10 and
        // fade to nothing at .93 and 1.27.
        return .0026f * gathers * Rise(1.27f, 1.10f, p.Y) * Rise(.93f, 1.0f, p.Y);
    }

    static float Collar(Vector3 p)
    {
        // Sets how far the ring round the neck drops below 1.484. At z = .06 it is .024 + .008, so
        // the collar lies near 1.452; at z = -.07 it is -.015, which lifts it to 1.499.
        var lowerInFront = .30f * (p.Z + .02f) + 2.2f * Max(0, p.Z) * Max(0, p.Z);
        return new Vector2(NeckHole(p) - .006f, (p.Y - 1.484f + lowerInFront) * .7f).Length() - .008f;
    }

    /// <summary>Metres up the arm from the end of the sleeve. The trunk is all before it.</summary>
    public static float BeforeCuff(Vector3 p) => Abs(p.X) > .21f ? Vector3.Dot(SleeveEnd - Right(p), ArmWay) : 1;

    public static float NeckHole(Vector3 p) => new Vector2(p.X, (p.Z + .012f) * .90f).Length() - .064f;

    public static float Arm(Vector3 p)
    {
        var d = Cone(p, Shoulder, Elbow, .048f, .039f);
        var biceps = Cone(p, Shoulder + ArmWay * .11f, Shoulder + ArmWay * .19f + new Vector3(0, 0, .010f), .043f, .043f);
        d = Join(d, biceps, .012f);
        d = Join(d, Cone(p, Elbow, Wrist, .037f, .0255f), .015f);
        return Join(d, Cone(p, Elbow + ArmWay * .05f, Elbow + ArmWay * .14f, .042f, .031f), .018f);
    }

    /// <summary>
    /// Subtracting from a distance moves the surface outwards: 10 mm up to .17 m from the shoulder,
    /// thinning to 3 mm from .26 m on.
    /// </summary>
    public static float LongSleeve(Vector3 p) => Arm(p) - .003f - .007f * Rise(.26f, .17f, Vector3.Dot(p - Shoulder, ArmWay));

    public static float Hand(Vector3 p) => Hand(p, curl: 1, spread: BareSpread);

    /// <summary>Padded, with the fingers spread for the ball and a strap round the wrist.</summary>
    public static float Glove(Vector3 p)
    {
        var strap = Cone(p, Wrist - ArmWay * .034f, Wrist - ArmWay * .004f, .035f, .034f);
        return Join(Hand(p, curl: .45f, spread: .42f) - .0042f, strap, .008f);
    }

    /// <summary>A point in the hand's own directions and size: down the arm, to the thumb, outwards from the palm.</summary>
    public static Vector3 InHand(Vector3 point)
    {
        var fromWrist = Right(point) - Wrist;
        // The division lets all measures of the hand be written for size 1: a point .11 m beyond
        // the wrist gets x = .1. Hand multiplies its result by HandSize to return to metres.
        return new Vector3(Vector3.Dot(fromWrist, ArmWay), fromWrist.Z, Vector3.Dot(fromWrist, ArmOut)) / HandSize;
    }

    static float Hand(Vector3 point, float curl, float spread)
    {
        var p = InHand(point);
        var d = Cone(p, new(-.03f, 0, 0), Vector3.Zero, .0245f, .0232f);
        d = Join(d, Egg(p, new(.047f, .002f, 0), new(.047f, .039f, .018f)), .016f);
        ReadOnlySpan<float> lengths = [.064f, .071f, .066f, .052f];
        // The fingers sit at .030, .0105, -.009 and -.0285 across the palm, starting beside the
        // thumb.
        for (var finger = 0; finger < lengths.Length; finger++)
            d = Join(d, Finger(p, .030f - finger * .0195f, lengths[finger], curl, spread), .004f);
        d = Join(d, Cone(p, new(.018f, .024f, -.006f), ThumbJoint(spread), .0145f, .011f), .012f);
        return HandSize * Join(d, ThumbTip(p, spread), .005f);
    }

    static Vector3 ThumbJoint(float spread) => new(.048f, .047f + spread * .02f, -.016f);

    /// <summary>
    /// Takes a point from InHand and answers in the same scaled units, not metres. Muscles.Hand
    /// also measures by it to give points to the thumb bone, so a new thumb shape shifts those
    /// weights too.
    /// </summary>
    public static float ThumbTip(Vector3 p, float spread = BareSpread) =>
        Cone(p, ThumbJoint(spread), ThumbJoint(spread) + new Vector3(.028f, spread * .03f, -.008f), .011f, .009f);

    static float Finger(Vector3 p, float side, float length, float curl, float spread)
    {
        // Outer knuckles sit further back, and spread moves a finger sideways in proportion to its
        // place, so the fingers fan out from the middle. Curl bends towards the palm, which is -z,
        // and shortens the last part: .30 of the length at curl 1, .4375 at .45.
        var knuckle = new Vector3(.078f - Abs(side) * .2f, side, .001f);
        var middle = knuckle + new Vector3(length * .52f, side * spread, -.013f * curl);
        var tip = middle + new Vector3(length * (.55f - .25f * curl), side * spread * .8f, -.026f * curl);
        return Join(Cone(p, knuckle, middle, .0098f, .009f), Cone(p, middle, tip, .009f, .0076f), .003f);
    }

    public static float Shorts(Vector3 point)
    {
        var p = Right(point);
        var pelvis = Egg(p, new(0, .945f, -.004f), new(.150f, .125f, .108f));
        var seat = Egg(p, new(.066f, .880f, -.036f), new(.082f, .088f, .084f));
        var leg = Cone(p, Hip + new Vector3(-.008f, -.03f, 0), ShortsEnd + LegWay * .05f + new Vector3(.002f, 0, .006f), .088f, .092f);
        var folds = .0022f * Sin(p.Y * 55 - p.X * 60 + 2 * Sin(point.X * 18 + p.Z * 22)) * Rise(.88f, .80f, p.Y);
        // Adding to the distance sinks the surface: above y = .96 the waistband lies 14 mm further
        // in, which makes room for the shirt hanging over it.
        var underShirt = .014f * Rise(.90f, .96f, p.Y);
        return Join(Join(pelvis, seat, .03f), leg, .03f) - folds + underShirt;
    }

    public static float Leg(Vector3 p)
    {
        var d = Cone(p, Hip, Knee, .082f, .049f);
        var thigh = Egg(p, Vector3.Lerp(Hip, Knee, .58f) + new Vector3(.002f, 0, .014f), new(.070f, .150f, .068f));
        var aboveKnee = Egg(p, Knee + new Vector3(-.022f, .075f, .020f), new(.034f, .060f, .036f));
        d = Join(Join(d, thigh, .02f), aboveKnee, .018f);
        d = Join(d, Cone(p, Knee, Ankle, .046f, .029f), .02f);
        d = Join(d, Egg(p, Knee + new Vector3(0, .004f, .034f), new(.027f, .032f, .022f)), .016f);
        var calf = Egg(p, Knee + new Vector3(.010f, -.135f, -.024f), new(.053f, .112f, .052f));
        return Join(d, calf, .03f);
    }

    public static float Sock(Vector3 p)
    {
        var shinPad = Egg(p, Vector3.Lerp(Knee, Ankle, .52f) + new Vector3(0, 0, .018f), new(.040f, .115f, .034f));
        // The top of the sock, above y = .397, stands out 2.5 mm more than the 4 mm of the rest.
        var turnover = .0025f * Rise(.385f, .397f, p.Y);
        return Join(Leg(p) - .004f - turnover, shinPad, .016f);
    }

    public static float Boot(Vector3 point)
    {
        // Only x and z are taken from the ankle. Heights stay measured from the ground, where the
        // sole belongs.
        var p = point - new Vector3(Ankle.X, 0, Ankle.Z);
        var heel = Egg(p, new(0, .044f, -.026f), new(.035f, .048f, .043f));
        var instep = Cone(p, new(0, .060f, .004f), new(.002f, .030f, .110f), .036f, .026f);
        var toes = Egg(p, new(.001f, .025f, .112f), new(.044f, .025f, .082f));
        var d = Join(Join(heel, instep, .025f), toes, .025f);
        d = Join(d, Cone(p, new(0, .05f, -.006f), new(-.003f, .13f, -.003f), .038f, .039f), .015f);
        // The sole is flat at y = .004 and rises beyond z = .13: at z = .19 it is at .0136. What
        // the eggs and cones put below it is carved off.
        var aboveSole = p.Y - .004f - Max(0, p.Z - .13f) * .16f;
        return Carve(d, aboveSole, .006f);
    }

    /// <summary>All of him, to know where one part shades another.</summary>
    public static float Whole(Vector3 point)
    {
        var p = Right(point);
        // Max with a plane cuts the garment off, here 15 mm short of its end. Uncut, the 5 cm that
        // the tube runs on would shade the bare leg. The shirt is cut likewise at bottom and cuff;
        // on the trunk BeforeCuff is 1, so the cuff's plane takes nothing there.
        var shorts = Max(Shorts(point), Vector3.Dot(p - ShortsEnd, LegWay) + .015f);
        var shirt = Max(Shirt(point), Max(ShirtBottom + .01f - p.Y, -BeforeCuff(p) + .015f));
        return Min(Min(shorts, Min(Leg(p), Boot(p))), Min(shirt, Min(Arm(p), Head.Shape(p))));
    }
}
