namespace Forge.Sculpting;

/// <summary>Which bones move a point: each bone is a rod, and the nearest rods share it.</summary>
static class Muscles
{
    public static readonly Bone[] Trunk = [Bone.Hips, Bone.Spine, Bone.Chest, Bone.ShoulderL, Bone.ShoulderR, Bone.ArmL, Bone.ArmR, Bone.ThighL, Bone.ThighR];
    public static readonly Bone[] Arms = [Bone.ArmL, Bone.ArmR, Bone.ForearmL, Bone.ForearmR, Bone.HandL, Bone.HandR];
    public static readonly Bone[] Seat = [Bone.Hips, Bone.ThighL, Bone.ThighR];
    public static readonly Bone[] Legs = [Bone.ThighL, Bone.ThighR, Bone.ShinL, Bone.ShinR, Bone.FootL, Bone.FootR];
    public static readonly Bone[] Feet = [Bone.ShinL, Bone.ShinR, Bone.FootL, Bone.FootR, Bone.ToeL, Bone.ToeR];
    public static readonly Bone[] Neck = [Bone.Neck, Bone.Head, Bone.Chest];

    /// <summary>Metres around each bone, in their order.</summary>
    static readonly float[] thickness = [.13f, .13f, .135f, .055f, .085f, .055f, .05f, .035f, .03f, .055f, .05f, .035f, .03f, .075f, .045f, .035f, .03f, .075f, .045f, .035f, .03f];

    static Vector3 At(Bone bone) => Footballer.Sculpted[(int)bone].Translation;

    static Vector3 Tip(Bone bone) => bone switch
    {
        Bone.Head => At(bone) + new Vector3(0, .17f, 0),
        Bone.HandL or Bone.HandR => At(bone) * 1.6f - At(bone - 1) * .6f,
        Bone.ToeL or Bone.ToeR => At(bone) + new Vector3(0, 0, .06f),
        _ => At(bone + 1),
    };

    /// <param name="soft">Metres over which one bone gives way to the next.</param>
    public static (Bone Bone, float Weight)[] Weigh(Vector3 p, Bone[] bones, float soft)
    {
        var near = bones.Where(bone => At(bone).X * p.X >= 0 || MathF.Abs(p.X) < .01f)
            .Select(bone => (Bone: bone, Distance: Field.Cone(p, At(bone), Tip(bone), thickness[(int)bone], thickness[(int)bone]))).OrderBy(bone => bone.Distance).Take(4).ToArray();
        var shares = near.Select(bone => (bone.Bone, Weight: MathF.Pow(MathF.Max(0, 1 - (bone.Distance - near[0].Distance) / soft), 2))).ToArray();
        var sum = shares.Sum(share => share.Weight);
        return [.. shares.Select(share => (share.Bone, share.Weight / sum))];
    }
}
