namespace Engine.Animation;

/// <summary>Gives a body that is seen its weight: it leans, its standing feet stay where they are, and it never snaps round.</summary>
sealed class Footing
{
    /// <summary>Metres that the hips go aside and down for each degree of lean.</summary>
    const float HipsAside = .009f, HipsDown = .004f;
    /// <summary>The game may turn a body at once. A turn of more than these degrees in a frame is shown with a lag.</summary>
    const float SuddenTurn = 30, TurnLagSeconds = .06f;
    /// <summary>Metres. A body that moves further in a frame was put elsewhere, and is shown as it is.</summary>
    const float Elsewhere = 1;
    /// <summary>Metres. With his hips lower he slides or dives, and his feet may drag.</summary>
    const float Upright = .6f;

    StandingFoot left = new(), right = new();
    Matrix4x4 seenPlace = Matrix4x4.Identity;
    float seenAt;
    /// <summary>Degrees that the body has still to turn to the right.</summary>
    float turnLeft;

    /// <param name="lean">degrees to the right and forwards</param>
    /// <param name="toWorld">the body as it is drawn, not as the rules have it: between two physics steps these differ</param>
    /// <param name="height">the factor by which he will be drawn: tall or short, he steps where the clips do</param>
    public void Keep(PosedBody body, Vector2 lean, Matrix4x4 toWorld, float height)
    {
        var seconds = Math.Max(0, Clock.Game - seenAt);
        LagBehindTurn(body, toWorld, seconds);
        seenAt = Clock.Game;
        seenPlace = toWorld;
        var isUpright = body.Pose.Hips.Y > Upright;
        var leftToes = Place(body, -1, isUpright, toWorld, seconds);
        var rightToes = Place(body, 1, isUpright, toWorld, seconds);
        Lean(body, lean);
        body.Draw(Bone.ThighL, leftToes / height - Legs.Toes(body.Bones, -1));
        body.Draw(Bone.ThighR, rightToes / height - Legs.Toes(body.Bones, 1));
    }

    /// <summary>After a leap in time, where the feet stood means nothing any more.</summary>
    public void LetGo()
    {
        left = new();
        right = new();
        turnLeft = 0;
    }

    static float Heading(in Matrix4x4 place) => float.RadiansToDegrees(MathF.Atan2(place.M31, place.M33));

    void LagBehindTurn(PosedBody body, in Matrix4x4 toWorld, float seconds)
    {
        const float Negligible = .5f;
        var turned = MathF.IEEERemainder(Heading(toWorld) - Heading(seenPlace), 360);
        // Not while time stands still: the lag would never be made up.
        if (seconds > 0 && MathF.Abs(turned) > SuddenTurn) turnLeft += turned;
        if (Vector3.Distance(toWorld.Translation, seenPlace.Translation) > Elsewhere) turnLeft = 0;
        turnLeft *= 1 - Easing.Follow(seconds, TurnLagSeconds);
        if (MathF.Abs(turnLeft) < Negligible) return;
        body.Pose.Place(default, float.DegreesToRadians(-turnLeft));
        body.Spread();
    }

    /// <summary>Where the ball of a foot belongs, seen from the body.</summary>
    Vector3 Place(PosedBody body, int side, bool isUpright, Matrix4x4 toWorld, float seconds)
    {
        var (foot, other) = side < 0 ? (left, right) : (right, left);
        var toes = Legs.Toes(body.Bones, side);
        // Poses that are mixed can dip a foot into the grass.
        toes.Y = Math.Max(toes.Y, 0);
        var slip = foot.Follow(Vector3.Transform(toes, toWorld), body.Pose.Grounded[Sides.Index(side)], isUpright, other, seconds);
        return toes + Vector3.TransformNormal(slip, Matrix4x4.Transpose(toWorld));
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
