using static Forge.Sculpting.Field;

namespace Forge.Sculpting;

/// <summary>How much of a point's movement comes from one bone.</summary>
readonly record struct Pull(Bone Bone, float Weight);

/// <summary>Which bones move a point. Each joint hands the point on to the next bone over a few centimetres.</summary>
static class Muscles
{
    const int MostBones = 4;

    /// <summary>Shirt and shorts share this rule, so where one lies over the other they move as one and never cut.</summary>
    public static Pull[] Trunk(Vector3 p)
    {
        var thighs = Rise(1.01f, .78f, p.Y);
        var right = Rise(-.035f, .035f, p.X);
        var arm = ArmShare(Right(p));
        var shoulder = Rise(.06f, .16f, MathF.Abs(p.X)) * Rise(1.28f, 1.40f, p.Y);
        return Chain(Bone.Hips,
            (Bone.ThighL, thighs * (1 - right) / MathF.Max(1 - thighs * right, 1e-4f)),
            (Bone.ThighR, thighs * right),
            (Bone.Spine, Rise(.99f, 1.13f, p.Y)),
            (Bone.Chest, Rise(1.13f, 1.30f, p.Y)),
            (Own(Bone.ShoulderR, p), shoulder),
            (Own(Bone.ArmR, p), arm));
    }

    /// <summary>The sleeve follows the arm, the flank below the armpit does not.</summary>
    static float ArmShare(Vector3 p)
    {
        var fromShoulder = p - Physique.Shoulder;
        var along = Vector3.Dot(fromShoulder, Physique.ArmWay);
        var outside = Vector3.Dot(fromShoulder, Physique.ArmOut);
        return Rise(-.060f, .060f, along + .35f * MathF.Min(outside, 0)) * Rise(-.115f, -.060f, outside);
    }

    public static Pull[] Arm(Vector3 p)
    {
        float Beyond(Vector3 joint) => Vector3.Dot(Right(p) - joint, Physique.ArmWay);
        return Chain(Own(Bone.ArmR, p),
            (Own(Bone.ForearmR, p), Rise(-.035f, .035f, Beyond(Physique.Elbow))),
            (Own(Bone.HandR, p), Rise(-.025f, .020f, Beyond(Physique.Wrist))));
    }

    /// <summary>The four fingers bend as one, at the knuckles and in the middle.</summary>
    public static Pull[] Hand(Vector3 point)
    {
        var p = Physique.InHand(point);
        if (p.X < .02f) return Arm(point);
        // The fingers are sculpted bent, so their tips lie towards the palm.
        var alongFinger = p.X + .25f * MathF.Abs(p.Y) - .6f * p.Z;
        return Chain(Own(Bone.HandR, point),
            (Own(Bone.FingersR, point), Rise(.066f, .092f, p.X + .2f * MathF.Abs(p.Y))),
            (Own(Bone.FingertipsR, point), Rise(.112f, .134f, alongFinger)),
            (Own(Bone.ThumbR, point), Rise(.010f, .002f, Physique.ThumbTip(p))));
    }

    public static Pull[] Leg(Vector3 p) => Chain(Own(Bone.ThighR, p),
        (Own(Bone.ShinR, p), Rise(.05f, -.05f, p.Y - Physique.Knee.Y)),
        (Own(Bone.FootR, p), Rise(.135f, .075f, p.Y)),
        (Own(Bone.ToeR, p), Rise(.09f, .14f, p.Z)));

    /// <summary>The border between neck and head runs from under the chin up to the nape.</summary>
    public static Pull[] Head(Vector3 p) =>
        Chain(Bone.Chest, (Bone.Neck, Rise(1.46f, 1.53f, p.Y)), (Bone.Head, Rise(1.535f, 1.595f, p.Y + .55f * p.Z)));

    static Bone Own(Bone right, Vector3 p) => right.Left(p.X < 0 ? -1 : 1);

    /// <summary>Each further bone takes its share from all those before it. The strongest comes first.</summary>
    static Pull[] Chain(Bone first, params (Bone Bone, float Share)[] further)
    {
        List<Pull> pulls = [new(first, 1)];
        foreach (var (bone, share) in further)
            pulls = [.. pulls.Select(pull => pull with { Weight = pull.Weight * (1 - share) }), new(bone, share)];
        var strongest = pulls.OrderByDescending(pull => pull.Weight).Take(MostBones).ToList();
        var sum = strongest.Sum(pull => pull.Weight);
        return [.. strongest.Select(pull => pull with { Weight = pull.Weight / sum })];
    }
}
