namespace Engine.Animation;

/// <summary>The way of the body over the ground, seen from where a clip begins. Feet and ball are laid along it.</summary>
sealed class ClipWay
{
    const float StepSeconds = 1 / 120f;
    /// <summary>Footfalls may lie so far outside of a clip that begins or ends in a run.</summary>
    const float MarginSeconds = 1;

    readonly Clip clip;
    /// <summary>Where the pace alone brings the body, step by step.</summary>
    readonly Vector3[] paced;
    /// <summary>What a run-up lacks to come to its ball.</summary>
    readonly Vector3 lack;

    public ClipWay(Clip clip)
    {
        this.clip = clip;
        paced = new Vector3[(int)((clip.Length + 2 * MarginSeconds) / StepSeconds) + 2];
        for (var i = 1; i < paced.Length; i++)
        {
            var time = (i - .5f) * StepSeconds - MarginSeconds;
            var pace = clip.Value(Track.Pace, time);
            paced[i] = paced[i - 1] + Vector3.Transform(new(pace[0], 0, pace[1]), Facing(time)) * StepSeconds;
        }
        if (clip.Start is { } start) lack = (-start - ToClip(clip.Value(Track.Ball, clip.Meet).Place, clip.Meet)) with { Y = 0 };
    }

    /// <summary>Degrees that the body has turned to the right.</summary>
    public float Heading(float time) => clip.Value(Track.Turn, time)[0];
    public Quaternion Facing(float time) => Turn.Degrees(0, Heading(time), 0);

    public Vector3 Place(float time)
    {
        if (clip.Loops) return Vector3.Transform(new(0, 0, clip.Speed * time), Turn.Degrees(0, clip.Course, 0));
        var way = clip.Value(Track.Way, time);
        var place = Paced(time) - Paced(0) + new Numbers(way[0], 0, way[1]).Place;
        place.Z += clip.Approach * Math.Min(time, clip.Meet);
        // What the run-up lacks is made up in proportion to the way covered, so a standing body does not slide.
        return lack == default ? place : place + lack * Math.Clamp(Covered(time) / Covered(clip.Meet), 0, 1);
    }

    public Vector3 Velocity(float time) => (Place(time + StepSeconds) - Place(time - StepSeconds)) / (2 * StepSeconds);

    public Vector3 ToClip(Vector3 fromBody, float time) => Place(time) + Vector3.Transform(fromBody, Facing(time));
    public Vector3 ToBody(Vector3 inClip, float time) => Vector3.Transform(inClip - Place(time), Quaternion.Inverse(Facing(time)));

    float Covered(float time) => Vector3.Distance(Paced(time), Paced(0)) + clip.Value(Track.Way, time).Place.Length();

    Vector3 Paced(float time)
    {
        var at = Math.Clamp((time + MarginSeconds) / StepSeconds, 0, paced.Length - 1.001f);
        return Vector3.Lerp(paced[(int)at], paced[(int)at + 1], at - (int)at);
    }
}
