namespace Engine.Animation;

/// <summary>The ball of a clip. From each key to the next it goes as a ball does: straight, rolling out on the grass or falling.</summary>
sealed class BallPath(Clip clip, ClipWay way)
{
    const float Gravity = 9.81f;
    /// <summary>Metres. A ball below this height rolls.</summary>
    const float RollingHeight = .12f;
    /// <summary>How much faster than its mean a rolling ball starts, and how much slower it arrives.</summary>
    const float RollOut = .55f;

    /// <summary>Where the ball is in a clip that says nothing of it.</summary>
    static readonly Vector3 atFoot = new(.10f, .11f, .50f);

    readonly List<(float Time, Vector3 Place)> touches =
        [.. clip.Unrolled(Track.Ball).Select(key => (key.Time, way.ToClip(key.Values.Place, key.Time)))];

    /// <summary>Seen from the body.</summary>
    public Vector3 At(float time)
    {
        if (touches.Count == 0) return atFoot;
        var next = touches.FindIndex(touch => touch.Time > time);
        if (next <= 0) return way.ToBody(touches[next == 0 ? 0 : ^1].Place, time);
        var (from, to) = (touches[next - 1], touches[next]);
        var part = (time - from.Time) / (to.Time - from.Time);
        var rolls = Math.Max(from.Place.Y, to.Place.Y) < RollingHeight;
        var place = Vector3.Lerp(from.Place, to.Place, rolls ? part + RollOut * part * (1 - part) : part);
        if (!rolls) place.Y += Gravity / 2 * (time - from.Time) * (to.Time - time);
        return way.ToBody(place, time);
    }
}
