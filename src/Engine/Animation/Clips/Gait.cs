namespace Engine.Animation;

/// <summary>
/// What the rest of the body does to balance the steps: arms swing against the legs, chest against hips, and the hips bounce and sway.
/// The track "swing" says how much, the footfalls say when.
/// </summary>
sealed class Gait
{
    // The values of the track
    const int ArmDegrees = 0, TwistDegrees = 1, BounceCentimetres = 2, SwayCentimetres = 3;
    /// <summary>Radians of a round by which the arms follow the legs.</summary>
    const float ArmLag = .15f;

    readonly Clip clip;
    /// <summary>
    /// The middle of each footfall, with the angle of the round: even multiples of π on the right foot, odd ones on the left.
    /// </summary>
    readonly List<(float Time, float Angle)> beats = [];

    public Gait(Clip clip)
    {
        this.clip = clip;
        var count = -1;
        foreach (var fall in clip.UnrolledFootfalls())
        {
            count++;
            if (count % 2 == 0 != fall.Side > 0) count++;
            var middle = Math.Min((fall.Lands + fall.Lifts) / 2, fall.Lands + .4f);
            if (beats.Count == 0 || middle > beats[^1].Time) beats.Add((middle, count * MathF.PI));
        }
    }

    float Angle(float time)
    {
        if (beats.Count < 2) return 0;
        var next = beats.FindIndex(beat => beat.Time > time);
        next = next < 0 ? beats.Count - 1 : Math.Max(1, next);
        var (from, to) = (beats[next - 1], beats[next]);
        return float.Lerp(from.Angle, to.Angle, (time - from.Time) / (to.Time - from.Time));
    }

    public Numbers Hips(float time)
    {
        var hips = clip.Value(Track.Hips, time);
        var swing = clip.Value(Track.Swing, time);
        var angle = Angle(time);
        hips[0] += swing[SwayCentimetres] * MathF.Cos(angle);
        hips[1] -= swing[BounceCentimetres] * MathF.Cos(2 * angle);
        hips[4] += swing[TwistDegrees] * .7f * MathF.Sin(angle);
        // The hip of the free leg drops.
        hips[5] -= swing[SwayCentimetres] * 2 * MathF.Cos(angle);
        return hips;
    }

    public Numbers Torso(float time)
    {
        var torso = clip.Value(Track.Torso, time);
        var swing = clip.Value(Track.Swing, time);
        var angle = Angle(time);
        torso[0] += swing[BounceCentimetres] * .5f * MathF.Cos(2 * angle - ArmLag * 4);
        torso[1] -= swing[TwistDegrees] * 1.7f * MathF.Sin(angle - ArmLag / 2);
        torso[2] += swing[SwayCentimetres] * 2.6f * MathF.Cos(angle);
        return torso;
    }

    /// <summary>On its way forwards an arm closes and comes in before the chest.</summary>
    public Numbers Arm(int side, float time)
    {
        var arm = clip.Value(Track.ArmR.Left(side), time);
        var forwards = clip.Value(Track.Swing, time)[ArmDegrees] * side * MathF.Sin(Angle(time) - ArmLag);
        arm[0] += forwards;
        arm[1] -= forwards * .14f;
        arm[2] -= forwards * .2f;
        arm[3] += forwards * .2f;
        arm[3] += FoldInPassing(side, time, arm);
        return arm;
    }

    /// <summary>
    /// Nobody raises or lowers a straight arm: degrees by which the elbow folds while the arm passes the level of the shoulder.
    /// </summary>
    float FoldInPassing(int side, float time, Numbers arm)
    {
        const float Moment = .08f, Level = 85, Around = 65, FullSpeed = 260, Folded = 85;
        if (clip.MeetsWith != BodyPart.None) return 0;
        var track = Track.ArmR.Left(side);
        var speed = MathF.Abs(clip.Value(track, time + Moment)[0] - clip.Value(track, time - Moment)[0]) / (2 * Moment);
        return Math.Max(0, Folded - arm[3]) * Easing.Smooth(speed / FullSpeed) * Easing.Between(Around, 0, MathF.Abs(arm[0] - Level));
    }
}
