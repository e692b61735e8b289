namespace Engine.Animation;

/// <summary>
/// A raised arm is twisted far about its own length, which would wring the sleeve at the shoulder. So the upper arm is drawn with a part
/// of its twist only, and the elbow takes the rest. No joint moves.
/// </summary>
public static class Sleeves
{
    /// <summary>Degrees outwards at which the arms of a body are modelled.</summary>
    public const float ModelledOutward = 42;
    /// <summary>Degrees of twist that a shoulder bears, and the share of the rest that goes to the elbow.</summary>
    const float Borne = 25, ElbowsShare = .55f;
    /// <summary>Degrees. Arms turn further outwards than inwards.</summary>
    const float MiddleTwist = 70;

    internal static void Unwring(PosedBody body, int side)
    {
        var arm = (int)Bone.ArmR.Left(side);
        var turn = Quaternion.Conjugate(Skeleton.Limb(side, 0, ModelledOutward, 0)) * body.Pose.Turn[arm];
        var twist = side * float.RadiansToDegrees(2 * MathF.Atan2(turn.Y, turn.W));
        var excess = MiddleTwist + MathF.IEEERemainder(twist - MiddleTwist, 360) - Borne;
        if (excess <= 0) return;
        body.Bones[arm] = Matrix4x4.CreateRotationY(float.DegreesToRadians(-side * excess * ElbowsShare)) * body.Bones[arm];
    }
}
