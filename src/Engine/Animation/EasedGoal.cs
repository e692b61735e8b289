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

    public void Bend(PosedBody body, SceneObject place)
    {
        if (hold == 0) return;
        var weight = Easing.Smooth(hold);
        body.Draw(upper, (place.ToLocal(last.Point) - body.PlaceOf(upper + 2)) * last.Weight * weight);
        if (last.BendWeight > 0) body.Swivel(upper, place.ToLocal(last.Bend), last.BendWeight * weight);
    }
}
