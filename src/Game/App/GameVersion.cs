using Version = Game.Services.Versions.Version;

namespace Game.App;

/// <summary>The version of this game: major, update and build number.</summary>
public static class GameVersion
{
    public static string Text { get; set; } = typeof(GameVersion).Assembly.GetName().Version!.ToString(3);

    /// <summary>A newer build of the same update does not count, nor does a text that is no version.</summary>
    public static bool IsBehind(string wanted)
    {
        var (own, other) = (Version.Parse(Text), Version.Parse(wanted));
        return (own.Major, own.Minor).CompareTo((other.Major, other.Minor)) < 0;
    }
}
