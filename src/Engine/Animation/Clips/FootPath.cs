using static System.MathF;

namespace Engine.Animation;

/// <summary>A foot in the space of its clip.</summary>
/// <param name="Toes">the ball of the foot; its height is that of the sole's lowest point</param>
/// <param name="Pitch">degrees of the toes downwards</param>
/// <param name="Yaw">degrees to the right</param>
/// <param name="Loose">how far it dangles from the shin instead, 0 to 1</param>
readonly record struct FootPlace(Vector3 Toes, float Pitch, float Yaw, float Loose = 0);

/// <summary>
/// The way of one foot. During a footfall it stays on its spot and rolls from heel to toes, so it cannot slide.
/// In between it follows its keys, or without keys swings as it does in a walk or run of that pace.
/// </summary>
sealed class FootPath
{
    /// <summary>Metres a second between which a walk becomes a full run.</summary>
    const float WalkPace = 1.6f, RunPace = 6;
    /// <summary>Metres that a swinging foot rises in a walk, and more in a full run.</summary>
    const float WalkLift = .06f, RunLift = .42f;
    /// <summary>Seconds in which a sole comes down, and in which a heel comes up, at most.</summary>
    const float LandingSeconds = .1f, PushSeconds = .24f;
    /// <summary>A swing that is shorter than these seconds stays lower.</summary>
    const float FullSwingSeconds = .4f;
    /// <summary>Metres. The ball of a standing foot lies a little before the hips.</summary>
    const float AheadOfHips = .06f;
    /// <summary>
    /// A leg reaches further back than forwards: by this share of the way that the body passes over a foot, the foot lands earlier.
    /// </summary>
    const float BehindForPush = .11f;
    const float ToesOutDegrees = 7;

    sealed record Stance(Footfall Fall, FootPlace Landing, FootPlace Leaving);

    readonly Clip clip;
    readonly ClipWay way;
    readonly int side;
    readonly List<Stance> stances;
    readonly List<float> keyTimes = [];
    readonly Keys places = new();
    /// <summary>1 where the foot is placed, 0 where the leg hangs from the hips.</summary>
    readonly Keys placed = new();

    public FootPath(Clip clip, ClipWay way, int side)
    {
        this.clip = clip;
        this.way = way;
        this.side = side;
        stances = [.. clip.UnrolledFootfalls().Where(fall => fall.Side == side).Select(StanceOf)];
        foreach (var stance in stances)
        {
            AddPlace(stance.Fall.Lands, stance.Landing);
            AddPlace(stance.Fall.Lifts, stance.Leaving);
        }
        foreach (var key in clip.Unrolled(Track.FootR.Left(side)))
        {
            AddPlace(key.Time, FromBody(key.Values, key.Time), key.Sharp);
            keyTimes.Add(key.Time);
        }
        if (places.All.Count == 0) AddPlace(0, FromBody(Track.FootR.Rest(), 0));
        foreach (var key in clip.Unrolled(Track.LegR.Left(side))) placed.Add(new(key.Time, default));
    }

    public float Placed(float time) => placed.At(time)[0];

    public FootPlace At(float time)
    {
        var next = stances.FindIndex(stance => stance.Fall.Lifts >= time);
        if (next >= 0 && stances[next].Fall.Lands <= time) return Standing(stances[next], time);
        if (next > 0 && !HasKeys(stances[next - 1].Fall.Lifts, stances[next].Fall.Lands))
            return Swinging(stances[next - 1], stances[next], time);
        var values = places.At(time);
        return new(new(values[0], values[1], values[2]), values[3], values[4]);
    }

    /// <summary>Whether it is meant to stay on its spot now.</summary>
    public bool Stands(float time)
    {
        const float OnGrass = .002f, Moment = .01f;
        if (stances.Exists(stance => stance.Fall.Lands <= time && time <= stance.Fall.Lifts)) return true;
        var toes = At(time).Toes;
        return Placed(time) > .99f && toes.Y < OnGrass && Vector3.Distance(toes, At(time + Moment).Toes) < OnGrass;
    }

    bool HasKeys(float from, float to) => keyTimes.Exists(time => time > from && time < to);

    void AddPlace(float time, FootPlace foot, bool sharp = false)
    {
        places.Add(new(time, new(foot.Toes.X, foot.Toes.Y, foot.Toes.Z, foot.Pitch, foot.Yaw), sharp));
        placed.Add(new(time, new(1)));
    }

    /// <param name="foot">outwards, up, forwards, toes down, toes outwards</param>
    FootPlace FromBody(Numbers foot, float time) =>
        new(way.ToClip(foot.Place * new Vector3(side, 1, 1), time), foot[3], way.Heading(time) + side * foot[4]);

    FootPlace UnderHips(Footfall fall)
    {
        var hips = clip.Value(Track.Hips, fall.Measured);
        var yaw = way.Heading(fall.Measured) + hips[4];
        var passed = Abs(PaceAlong(yaw, fall.Measured)) * (fall.Lifts - fall.Lands);
        var ahead = AheadOfHips - BehindForPush * Min(passed, 1);
        var beside = Vector3.Transform(new Numbers(side * fall.Wide).Place with { Z = ahead }, Turn.Degrees(0, hips[4], 0));
        return new(way.ToClip(hips.Place with { Y = 0 } + beside, fall.Measured), 0, yaw + side * ToesOutDegrees);
    }

    Stance StanceOf(Footfall fall)
    {
        var flat = fall.Spot is { } spot ? FromBody(new(spot.X, 0, spot.Y, 0, spot.Z), fall.Measured) : UnderHips(fall);
        var landing = fall.Lands == 0 ? 0 : LandingPitch(PaceAlong(flat.Yaw, fall.Lands));
        var leaving = fall.Lifts == clip.Length ? 0 : LeavingPitch(PaceAlong(flat.Yaw, fall.Lifts));
        return new(fall, flat with { Pitch = landing }, flat with { Pitch = leaving });
    }

    /// <summary>Metres a second of the body, in the direction of the toes.</summary>
    float PaceAlong(float yaw, float time) => Vector3.Dot(way.Velocity(time), Vector3.Transform(Vector3.UnitZ, Turn.Degrees(0, yaw, 0)));

    static float Running(float pace) => Math.Clamp((pace - WalkPace) / (RunPace - WalkPace), 0, 1);

    /// <summary>A walker lands on his heel; who sprints, steps aside or goes backwards, on his toes.</summary>
    static float LandingPitch(float pace) => ByPace(pace, backwards: 26, still: 8, walking: -16, running: 6);
    static float LeavingPitch(float pace) => ByPace(pace, backwards: 16, still: 16, walking: 44, running: 58);

    static float ByPace(float pace, float backwards, float still, float walking, float running) => pace switch
    {
        < 0 => float.Lerp(still, backwards, Easing.Between(0, -WalkPace, pace)),
        < WalkPace => float.Lerp(still, walking, Easing.Between(0, WalkPace, pace)),
        _ => float.Lerp(walking, running, Running(pace)),
    };

    static FootPlace Standing(Stance stance, float time)
    {
        var (lands, lifts) = (stance.Fall.Lands, stance.Fall.Lifts);
        var landing = Easing.Between(lands + Min(LandingSeconds, (lifts - lands) * .35f), lands, time);
        var pushing = Max(0, 1 - (lifts - time) / Min(PushSeconds, (lifts - lands) * .6f));
        return stance.Landing with { Pitch = stance.Landing.Pitch * landing + stance.Leaving.Pitch * pushing * pushing };
    }

    FootPlace Swinging(Stance from, Stance to, float time)
    {
        const float FullyLooseHeight = .16f;
        var seconds = to.Fall.Lands - from.Fall.Lifts;
        var part = (time - from.Fall.Lifts) / seconds;
        var yaw = float.Lerp(from.Leaving.Yaw, to.Landing.Yaw, Easing.Smooth(part));
        var running = Running(PaceAlong((from.Leaving.Yaw + to.Landing.Yaw) / 2, from.Fall.Lifts + seconds / 2));
        // A runner's heel flies up behind him early, and his foot is still under way when it lands.
        var toes = Vector3.Lerp(from.Leaving.Toes, to.Landing.Toes, float.Lerp(Easing.Smooth(part), part, .15f + .25f * running));
        var lift = to.Fall.High / 100 ?? (WalkLift + RunLift * running) * Min(1, seconds / FullSwingSeconds);
        toes.Y = lift * Pow(Max(0, Sin(PI * Pow(part, .82f))), 1.25f);
        var pitch = float.Lerp(from.Leaving.Pitch, to.Landing.Pitch, Easing.Smooth(part));
        return new(toes, pitch, yaw, Easing.Smooth(toes.Y / FullyLooseHeight));
    }
}
