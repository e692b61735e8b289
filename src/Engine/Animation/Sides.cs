namespace Engine.Animation;

/// <summary>Left is -1 and right is 1, as on the x axis of the body.</summary>
static class Sides
{
    public static int[] Both { get; } = [-1, 1];

    /// <summary>0 for left, 1 for right.</summary>
    public static int Index(int side) => (side + 1) / 2;

    /// <summary>The same bone on the other side. Those of the trunk are their own twins.</summary>
    public static Bone Twin(Bone bone) => bone switch
    {
        <= Bone.Head => bone,
        <= Bone.HandL or (>= Bone.ThighL and <= Bone.ToeL) => bone + (Bone.HandR - Bone.HandL),
        <= Bone.ToeR => bone - (Bone.HandR - Bone.HandL),
        <= Bone.ThumbL => bone + (Bone.ThumbR - Bone.ThumbL),
        _ => bone - (Bone.ThumbR - Bone.ThumbL),
    };
}
