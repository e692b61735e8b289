namespace Engine.Animation;

/// <summary>How a body differs from the skeleton that clips are made for. All are factors.</summary>
/// <param name="Height">within a few hundredths of 1, or a header would miss its ball</param>
/// <param name="Head">its width, height and depth</param>
public readonly record struct Proportions(float Height, Vector3 Head)
{
    public static Proportions Average => new(1, Vector3.One);

    internal void Apply(Span<Matrix4x4> bones)
    {
        if (this == Average) return;
        var height = Matrix4x4.CreateScale(Height);
        foreach (ref var bone in bones) bone *= height;
        // Tall men have no larger heads than short ones.
        bones[(int)Bone.Head] = Matrix4x4.CreateScale(Head / Height) * bones[(int)Bone.Head];
    }
}
