namespace Engine.Animation;

/// <summary>Gives a body that is seen its weight: it leans above its feet, and those that stand stay where they are.</summary>
sealed class Footing
{
    /// <summary>Metres that the hips go aside and down for each degree of lean.</summary>
    const float HipsAside = .009f, HipsDown = .004f;

    readonly StandingFoot left = new(), right = new();
    float seenAt;

    /// <param name="lean">degrees to the right and forwards</param>
    /// <param name="toWorld">the body as it is drawn, not as the rules have it: between two physics steps these differ</param>
    public void Keep(PosedBody body, Vector2 lean, Matrix4x4 toWorld)
    {
        var seconds = Math.Max(0, Clock.Game - seenAt);
        seenAt = Clock.Game;
        var leftToes = Place(body, -1, toWorld, seconds);
        var rightToes = Place(body, 1, toWorld, seconds);
        Lean(body, lean);
        body.Draw(Bone.ThighL, leftToes - Legs.Toes(body.Bones, -1));
        body.Draw(Bone.ThighR, rightToes - Legs.Toes(body.Bones, 1));
    }

    /// <summary>Where the ball of a foot belongs, seen from the body.</summary>
    Vector3 Place(PosedBody body, int side, Matrix4x4 toWorld, float seconds)
    {
        var (foot, other) = side < 0 ? (left, right) : (right, left);
        var toes = Legs.Toes(body.Bones, side);
        var slip = foot.Follow(Vector3.Transform(toes, toWorld), body.Pose.Grounded[Sides.Index(side)], other, seconds);
        // Poses that are mixed can dip a foot into the grass.
        return toes with { Y = Math.Max(toes.Y, 0) } + Vector3.TransformNormal(slip, Matrix4x4.Transpose(toWorld));
    }

    static void Lean(PosedBody body, Vector2 lean)
    {
        const float Negligible = .2f;
        if (lean.Length() < Negligible) return;
        var pose = body.Pose;
        pose.Hips += new Vector3(lean.X * HipsAside, -lean.Length() * HipsDown, lean.Y * HipsAside);
        pose.Turn[(int)Bone.Hips] = Skeleton.Trunk(lean.Y, 0, lean.X) * pose.Turn[(int)Bone.Hips];
        // The eyes stay nearly level.
        pose.Turn[(int)Bone.Neck] *= Skeleton.Trunk(-lean.Y / 2, 0, -lean.X / 2);
        body.Spread();
    }
}
