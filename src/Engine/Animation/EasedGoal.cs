namespace Engine.Animation;

/// <summary>The goal of one limb, which takes hold and lets go in a moment instead of at once.</summary>
sealed class EasedGoal(Bone upper)
{
    const float EaseSeconds = .12f;

    LimbGoal last;
    float hold;

    public void Follow(in LimbGoal goal, float seconds)
    {
        if (goal.Weight > 0) last = goal;
        // A boot that was held behind the ball lets go at once: it strikes.
        var release = upper >= Bone.ThighL ? 1 : seconds / EaseSeconds;
        hold = Math.Clamp(hold + (goal.Weight > 0 ? seconds / EaseSeconds : -release), 0, 1);
    }

    /// <param name="height">the factor by which the body will be drawn</param>
    public void Bend(PosedBody body, SceneObject place, float height)
    {
        if (hold == 0) return;
        var weight = Easing.Smooth(hold);
        // A goal far out of reach must not pull harder than one just within it.
        var point = body.InReach(upper, place.ToLocal(last.Point) / height);
        body.Draw(upper, (point - body.PlaceOf(upper + 2)) * last.Weight * weight);
        if (last.BendWeight > 0) body.Swivel(upper, place.ToLocal(last.Bend), last.BendWeight * weight);
        if (last.Rotation is not { } rotation) return;
        var flat = Skeleton.Limb(upper == Bone.ArmL ? -1 : 1, forward: 90, outward: 0, twist: -90);
        body.TurnEnd(upper, Quaternion.Conjugate(place.Rotation) * rotation * flat, weight);
    }
}
