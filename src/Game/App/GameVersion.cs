namespace Game.App;

/// <summary>The version of this game: major, update and build number.</summary>
public static class GameVersion
{
    public static string Text { get; set; } = typeof(GameVersion).Assembly.GetName().Version!.ToString(3);
}
