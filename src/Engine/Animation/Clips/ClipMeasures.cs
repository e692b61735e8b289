namespace Engine.Animation;

/// <summary>The faults of a clip that can be measured, all in metres.</summary>
/// <param name="Slide">the farthest that a foot moves while it is meant to stand</param>
/// <param name="Sunk">the deepest that a joint is in the grass; fingers may dig in</param>
/// <param name="Gap">between the ball and what is meant to meet it</param>
/// <param name="Jolt">the sharpest change in a joint's way from one sixtieth of a second to the next, away from the ball</param>
public sealed record ClipMeasures(float Slide, float Sunk, float Gap, float Jolt, float JoltTime)
{
    const float FrameSeconds = 1 / 60f, BallRadius = .11f;
    /// <summary>A kick stops time in its wind-up. Boot or head may take so long to come to the ball.</summary>
    const float StrikeSeconds = .06f;

    public static ClipMeasures Of(Movement movement)
    {
        var times = Enumerable.Range(0, (int)(movement.Length / FrameSeconds) + 1).Select(frame => frame * FrameSeconds).ToList();
        var frames = times.Select(time => BonesAt(movement, time)).ToList();
        var sunk = frames.Max(bones => bones.Take((int)Bone.FingersL).Max(bone => -bone.Translation.Y));
        var jolts = Enumerable.Range(1, frames.Count - 2)
            .Where(i => movement.Meet == 0 || MathF.Abs(times[i] - movement.Meet) > 2 * StrikeSeconds)
            .Select(i => (Size: JoltOf(frames[i - 1], frames[i], frames[i + 1]), Time: times[i]));
        var jolt = jolts.DefaultIfEmpty().Max();
        var slide = Sides.Both.Max(side => SlideOf(movement, times, frames, side));
        return new(slide, Math.Max(0, sunk), GapOf(movement), jolt.Size, jolt.Time);
    }

    /// <summary>The bones, seen from where the clip began.</summary>
    public static Matrix4x4[] BonesAt(Movement movement, float time) =>
        Skeleton.World(movement.PoseAt(time).Place(movement.PlaceAt(time), float.DegreesToRadians(movement.HeadingAt(time))));

    /// <summary>The ball, seen from where the clip began.</summary>
    public static Vector3 BallAt(Movement movement, float time) =>
        movement.PlaceAt(time) + Vector3.Transform(movement.BallAt(time), Turn.Degrees(0, movement.HeadingAt(time), 0));

    static float SlideOf(Movement movement, List<float> times, List<Matrix4x4[]> frames, int side)
    {
        Vector3? spot = null;
        var farthest = 0f;
        foreach (var (time, bones) in times.Zip(frames))
        {
            var toes = Legs.Toes(bones, side) with { Y = 0 };
            spot = movement.PoseAt(time).Grounded[Sides.Index(side)] ? spot ?? toes : null;
            farthest = Math.Max(farthest, Vector3.Distance(toes, spot ?? toes));
        }
        return farthest;
    }

    static float JoltOf(Matrix4x4[] before, Matrix4x4[] now, Matrix4x4[] after) =>
        Enumerable.Range(0, Skeleton.Count)
            .Max(bone => (before[bone].Translation - 2 * now[bone].Translation + after[bone].Translation).Length());

    static float GapOf(Movement movement)
    {
        const int Tries = 12;
        var clip = movement.Clip;
        if (clip.MeetsWith == BodyPart.None) return 0;
        var ball = BallAt(movement, clip.Meet);
        var seconds = clip.MeetsWith is BodyPart.Left or BodyPart.Right or BodyPart.Head ? StrikeSeconds : 0;
        var nearest = Enumerable.Range(0, Tries + 1)
            .Min(i => Vector3.Distance(ball, Skin(clip.MeetsWith, BonesAt(movement, clip.Meet + seconds * i / Tries))));
        return Math.Max(0, nearest - BallRadius);
    }

    /// <summary>The point of a part of the body with which it meets the ball.</summary>
    static Vector3 Skin(BodyPart part, Matrix4x4[] bones)
    {
        var (bone, point) = part switch
        {
            BodyPart.Left => (Bone.FootL, new Vector3(0, -.03f, .08f)),
            BodyPart.Right => (Bone.FootR, new(0, -.03f, .08f)),
            BodyPart.Thigh => (Bone.ThighR, new(0, -.3f, .07f)),
            BodyPart.Chest => (Bone.Chest, new(0, .12f, .12f)),
            BodyPart.Head => (Bone.Head, new(0, .19f, .09f)),
            _ => (Bone.HandR, new(0, -.09f, 0)),
        };
        return Vector3.Transform(point, bones[(int)bone]);
    }
}
