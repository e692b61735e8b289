/*
 * Describes a footballer's body and clothes as distance fields around the joints of one sculpting
 * pose. The pose is worked out first, joints and directions are read from it, and the shape
 * methods set rods, eggs and balls between them and merge these with Join. The joints belong to
 * the side where X is positive. Shirt, Shorts and Head mirror a point to that side themselves;
 * Arm, Hand, Leg, Sock and Boot leave it to the caller.
 */
using static System.MathF;
using static Forge.Sculpting.Field;

namespace Forge.Sculpting;

/// <summary>The shapes of a footballer. Each garment and each bare part is a field of its own, so that cloth always lies over skin.</summary>
static class Footballer
{
    static Vector3 At(Bone bone) => Sculpted[(int)bone].Translation;

    /// <summary>The posture in which he is sculpted: arms and legs apart, so that the surfaces do not meet.</summary>
    public static Matrix4x4[] Sculpted { get; } = SculptedPose();

    /// <summary>
    /// Static members are set in the order they are written, so Sculpted must stay above these
    /// joints, and the joints above the directions and ends made from them.
    /// </summary>
    public static readonly Vector3 Shoulder = At(Bone.ArmR), Elbow = At(Bone.ForearmR), Wrist = At(Bone.HandR);
    public static readonly Vector3 Hip = At(Bone.ThighR), Knee = At(Bone.ShinR), Ankle = At(Bone.FootR);
    /// <summary>
    /// ArmOut is ArmWay turned by a quarter in the XY plane, so it stands square to the arm; its
    /// length is 1 only while the arm has no Z.
    /// </summary>
    public static readonly Vector3 ArmWay = Vector3.Normalize(Elbow - Shoulder), ArmOut = new(-ArmWay.Y, ArmWay.X, 0), LegWay = Vector3.Normalize(Knee - Hip);
    public static readonly Vector3 SleeveEnd = Shoulder + ArmWay * .175f, ShortsEnd = Hip + LegWay * .30f;

    static Matrix4x4[] SculptedPose()
    {
        var pose = new Pose();
        // The foot's -6 undoes the thigh's 6, which keeps the sole level, as Boot expects.
        foreach (var side in new[] { -1, 1 })
            foreach (var (bone, outward) in new[] { (Bone.ArmR, 42), (Bone.ThighR, 6), (Bone.FootR, -6) })
                pose.Turn[(int)bone.Left(side)] = Skeleton.Limb(side, 0, outward, 0);
        return Skeleton.World(pose);
    }

    // x is made positive where a shape has two equal halves.

    public static float Shirt(Vector3 p)
    {
        p.X = Abs(p.X);
        var d = Egg(p, new(0, 1.315f, .002f), new(.172f, .175f, .118f));
        // Stretching Z before measuring flattens the trunk: the hem's radius of 0.191 m sideways
        // is only about 0.141 m from front to back.
        d = Join(d, Cone(p with { Z = p.Z * 1.35f }, new(0, 1.20f, 0), new(0, .87f, -.004f), .140f, .191f), .09f);
        d = Join(d, Cone(p, new(.020f, 1.452f, -.026f), Shoulder + new Vector3(-.014f, .000f, -.002f), .056f, .060f), .05f);
        d = Join(d, Cone(p, new(0, 1.36f, -.014f), new(0, 1.452f, -.034f), .110f, .075f), .05f);
        // The rod runs 0.05 m past SleeveEnd, so its rounded tip lies beyond that point and the
        // sleeve is still an open-width tube there.
        return Join(d, Cone(p, Shoulder, SleeveEnd + ArmWay * .05f, .061f, .070f), .045f);
    }

    /// <summary>
    /// Height is ignored, so this is an endless upright cylinder, negative inside.
    /// </summary>
    public static float NeckHole(Vector3 p) => new Vector2(p.X, p.Z + .020f).Length() - .064f;

    public static float Arm(Vector3 p)
    {
        var d = Cone(p, Shoulder, Elbow, .049f, .039f);
        d = Join(d, Egg(p, Vector3.Lerp(Shoulder, Elbow, .55f) + new Vector3(0, 0, .012f), new(.042f, .06f, .042f)), .03f);
        d = Join(d, Cone(p, Elbow, Wrist, .038f, .0265f), .03f);
        return Join(d, Cone(p, Vector3.Lerp(Elbow, Wrist, .12f), Vector3.Lerp(Elbow, Wrist, .45f), .042f, .036f), .03f);
    }

    /// <summary>A relaxed hand in its own directions: down the arm, to the thumb, outwards from the palm.</summary>
    public static float Hand(Vector3 p)
    {
        const float Size = 1.1f;
        var q = p - Wrist;
        // The point is shrunk by Size and the result enlarged by it again, so the hand grows by a
        // tenth while its distances stay in metres. Z serves as the thumb's direction unchanged.
        q = new Vector3(Vector3.Dot(q, ArmWay), q.Z, Vector3.Dot(q, ArmOut)) / Size;
        var d = Cone(q, new(-.03f, 0, 0), new(.0f, 0, 0), .0254f, .0241f);
        d = Join(d, Egg(q, new(.045f, .002f, 0), new(.047f, .039f, .020f)), .02f);
        // The sideways places are 0.031, 0.011, -0.009 and -0.029, beginning next to the thumb.
        foreach (var (finger, length) in new[] { .060f, .068f, .063f, .050f }.Index()) d = Join(d, Finger(q, .031f - finger * .0200f, length), .005f);
        d = Join(d, Cone(q, new(.018f, .026f, -.006f), new(.050f, .050f, -.016f), .0145f, .0115f), .014f);
        return Size * Join(d, Cone(q, new(.050f, .050f, -.016f), new(.076f, .054f, -.022f), .0115f, .0095f), .006f);
    }

    static float Finger(Vector3 q, float side, float length)
    {
        // Outer knuckles sit further back, and both finger joints bend towards the palm, which is
        // the negative third direction.
        var knuckle = new Vector3(.075f - Abs(side) * .2f, side, .001f);
        var middle = knuckle + new Vector3(length * .52f, side * .08f, -.009f);
        return Join(Cone(q, knuckle, middle, .0100f, .0092f), Cone(q, middle, middle + new Vector3(length * .42f, 0, -.020f), .0092f, .0078f), .004f);
    }

    public static float Shorts(Vector3 p)
    {
        p.X = Abs(p.X);
        var d = Egg(p, new(0, .965f, -.004f), new(.156f, .12f, .112f));
        var seat = Egg(p, new(.07f, .905f, -.036f), new(.082f, .09f, .086f));
        var leg = Cone(p, Hip + new Vector3(-.002f, -.01f, 0), ShortsEnd + LegWay * .05f + new Vector3(.006f, 0, 0), .092f, .104f);
        // Adding to a distance draws the surface inwards: nothing below 0.83 m, 0.013 m at 0.87
        // and the full 0.026 m from 0.91 upwards, which narrows the waist.
        return Rise(.83f, .91f, p.Y) * .026f + Join(Join(d, seat, .04f), leg, .04f);
    }

    public static float Leg(Vector3 p)
    {
        var d = Cone(p, Hip, Knee, .084f, .052f);
        d = Join(d, Egg(p, Vector3.Lerp(Hip, Knee, .62f) + new Vector3(0, 0, .022f), new(.058f, .12f, .052f)), .04f);
        d = Join(d, Cone(p, Knee, Ankle, .050f, .034f), .04f);
        d = Join(d, Ball(p, Knee + new Vector3(0, .005f, .018f), .040f), .03f);
        var calf = Egg(p, Knee + new Vector3(.004f, -.125f, -.030f), new(.049f, .115f, .046f));
        return Join(d, calf, .04f);
    }

    public static float Sock(Vector3 p)
    {
        // The sock is the entire leg made 6 mm thicker, up to the hip; nothing here ends it below
        // the knee.
        var shinPad = Egg(p, Vector3.Lerp(Knee, Ankle, .52f) + new Vector3(0, 0, .018f), new(.038f, .125f, .034f));
        return Join(Leg(p) - .006f, shinPad, .03f);
    }

    public static float Boot(Vector3 p)
    {
        // Heights count from the ground at Y = 0, not from the ankle. The sole is cut at 0.004 m
        // as far as 0.13 m in front of the ankle and climbs from there: at 0.18 m it is at 0.012
        // m.
        var q = p - new Vector3(Ankle.X, 0, Ankle.Z);
        var d = Egg(q, new(0, .046f, -.030f), new(.037f, .048f, .046f));
        d = Join(d, Cone(q, new(0, .060f, -.008f), new(.002f, .042f, .09f), .037f, .034f), .03f);
        d = Join(d, Egg(q, new(.001f, .032f, .128f), new(.045f, .034f, .070f)), .035f);
        d = Join(d, Cone(q, new(0, .06f, -.010f), new(0, .13f, -.006f), .043f, .047f), .02f);
        // A flat sole, the toe a little raised.
        return Carve(d, q.Y - .004f - Max(0, q.Z - .13f) * .16f, .008f);
    }

    public static float Head(Vector3 p)
    {
        p.X = Abs(p.X);
        var skull = Egg(p, new(0, 1.706f, -.010f), new(.081f, .097f, .098f));
        var d = Join(skull, Egg(p, new(0, 1.638f, .022f), new(.062f, .078f, .071f)), .05f);
        var jaw = Cone(p, new(.050f, 1.612f, .006f), new(0, 1.571f, .066f), .020f, .021f);
        var cheek = Ball(p, new(.040f, 1.642f, .060f), .022f);
        var brow = Cone(p, new(0, 1.700f, .080f), new(.046f, 1.697f, .060f), .012f, .012f);
        d = Join(Join(Join(d, jaw, .035f), cheek, .03f), brow, .022f);
        // The sockets must be hollowed before eyes and nose are joined on, or the ball would eat
        // into those too. The ear is likewise hollowed on its own, so the skull beside it stays
        // whole.
        d = Carve(d, Ball(p, new(.034f, 1.672f, .106f), .021f), .024f);
        var eye = Egg(p, new(.032f, 1.671f, .069f), new(.019f, .014f, .0165f));
        var nose = Cone(p, new(0, 1.688f, .083f), new(0, 1.646f, .104f), .0085f, .0125f);
        d = Join(Join(Join(d, eye, .006f), nose, .016f), Ball(p, new(.0115f, 1.641f, .094f), .0085f), .010f);
        d = Join(d, Egg(p, new(0, 1.6115f, .0800f), new(.021f, .0065f, .0135f)), .008f);
        d = Join(d, Egg(p, new(0, 1.6020f, .0790f), new(.018f, .0070f, .0135f)), .008f);
        var ear = Carve(Egg(p, new(.083f, 1.664f, -.008f), new(.011f, .032f, .020f)), Egg(p, new(.094f, 1.666f, -.002f), new(.009f, .020f, .011f)), .006f);
        var neck = Cone(p, new(0, 1.42f, -.026f), new(0, 1.61f, -.014f), .054f, .052f);
        return Join(Join(d, ear, .010f), neck, .035f);
    }

    /// <summary>All of him, to know where one part shades another.</summary>
    public static float Whole(Vector3 p)
    {
        // One mirrored point serves every part. Leg is left out because Sock encloses it, and
        // plain Min keeps the parts from swelling where they meet, as Join would make them.
        var r = p with { X = Abs(p.X) };
        var d = Min(Min(Shirt(r), Shorts(r)), Min(Sock(r), Boot(r)));
        return Min(Min(d, Head(r)), Min(Arm(r), Hand(r)));
    }
}
