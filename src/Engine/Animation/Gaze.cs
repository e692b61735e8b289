namespace Engine.Animation;

/// <summary>Where a body looks. It follows its goals with a short lag, so that a head never snaps round.</summary>
sealed class Gaze
{
    const float LagSeconds = .09f;
    const float EyeHeight = 1.6f;
    /// <summary>Degrees up and down, and to the sides.</summary>
    const float MostBend = 40, MostTurn = 75;
    /// <summary>Degrees at which he gives up: nobody looks through the back of his head.</summary>
    const float Behind = 150;
    /// <summary>The share of a turn that spine and chest each take.</summary>
    const float TrunkPart = .18f;

    /// <summary>Degrees downwards and to the right, seen from the object.</summary>
    Vector2 angles;
    float headWeight, bodyWeight;

    /// <summary>The whole state of the gaze in four numbers, for a recording.</summary>
    public Vector4 State
    {
        get => new(angles, headWeight, bodyWeight);
        set
        {
            angles = new(value.X, value.Y);
            headWeight = value.Z;
            bodyWeight = value.W;
        }
    }

    public void Follow(BodyGoals goals, SceneObject from, float seconds)
    {
        var part = Easing.Follow(seconds, LagSeconds);
        var weight = 0f;
        if (goals.Look > 0)
        {
            var way = from.ToLocal(goals.LookAt) - Vector3.UnitY * EyeHeight;
            var turn = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
            var bend = -float.RadiansToDegrees(MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()));
            angles = Vector2.Lerp(angles, new(Math.Clamp(bend, -MostBend, MostBend), Math.Clamp(turn, -MostTurn, MostTurn)), part);
            weight = goals.Look * Easing.Between(Behind, MostTurn, MathF.Abs(turn));
        }
        headWeight = float.Lerp(headWeight, weight * goals.HeadShare, part);
        bodyWeight = float.Lerp(bodyWeight, weight * goals.BodyShare, part);
    }

    public void TurnHead(Pose pose)
    {
        if (Math.Max(headWeight, bodyWeight) * pose.Look < .01f) return;
        var turns = pose.Turn;
        var twist = Skeleton.Trunk(0, angles.Y * TrunkPart * bodyWeight * pose.Look, 0);
        turns[(int)Bone.Spine] = twist * turns[(int)Bone.Spine];
        turns[(int)Bone.Chest] = twist * turns[(int)Bone.Chest];
        var chest = turns[(int)Bone.Hips] * turns[(int)Bone.Spine] * turns[(int)Bone.Chest];
        var way = Vector3.Transform(Vector3.UnitZ, Quaternion.Conjugate(chest) * Skeleton.Trunk(angles.X, angles.Y, 0));
        var turn = Math.Clamp(float.RadiansToDegrees(MathF.Atan2(way.X, Math.Max(way.Z, .01f))), -MostTurn, MostTurn);
        var bend = Math.Clamp(-float.RadiansToDegrees(MathF.Asin(Math.Clamp(way.Y, -1, 1))), -MostBend, MostBend);
        var weight = headWeight * pose.Look;
        turns[(int)Bone.Neck] = Quaternion.Lerp(turns[(int)Bone.Neck], Skeleton.Trunk(bend * .4f, turn * .4f, 0), weight);
        turns[(int)Bone.Head] = Quaternion.Lerp(turns[(int)Bone.Head], Skeleton.Trunk(bend * .6f, turn * .6f, 0), weight);
    }
}
