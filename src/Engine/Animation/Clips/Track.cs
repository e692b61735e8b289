namespace Engine.Animation;

/// <summary>
/// What a key pose can set; content/motion/README.md gives the values of each. Every left track comes directly before its right twin.
/// </summary>
enum Track
{
    ArmL, ArmR, HandL, HandR, FistL, FistR, LegL, LegR, FootL, FootR,
    Hips, Torso, Head, Face, Shoulders, Look, Swing, Turn, Way, Pace, Ball,
}

static class Tracks
{
    public static Track[] All { get; } = Enum.GetValues<Track>();

    /// <summary>The left twin of a right track when the side is negative, else the track itself.</summary>
    public static Track Left(this Track right, int side) => side < 0 ? right - 1 : right;

    /// <summary>What a track holds in a clip that has no keys for it.</summary>
    public static Numbers Rest(this Track track) => track switch
    {
        Track.ArmL or Track.ArmR => new(0, 9, -10, 14),
        Track.FootL or Track.FootR => new(14, 0, 9, 0, 10),
        Track.Look => new(1),
        _ => default,
    };

    /// <summary>The same key for the other side of the body.</summary>
    public static (Track Track, Numbers Values) Mirror(Track track, Numbers values)
    {
        ReadOnlySpan<int> sideways = track switch
        {
            Track.Hips => [0, 4, 5],
            Track.Torso or Track.Head => [1, 2],
            Track.Turn or Track.Way or Track.Pace or Track.Ball => [0],
            _ => [],
        };
        foreach (var i in sideways) values[i] = -values[i];
        return (track <= Track.FootR ? (Track)((int)track ^ 1) : track, values);
    }
}
