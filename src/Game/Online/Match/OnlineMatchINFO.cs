namespace Game.Online;

/// <summary>The online match that is being prepared or played.</summary>
public static class OnlineMatchINFO
{
    const int HighestNumber = 99;

    /// <summary>From the start of a search until the player is back in the menu.</summary>
    public static bool OnlineMatchStarted { get; set; }
    public static int IdCreatorTeam { get; set; }
    public static int IdRivalTeam { get; set; }
    public static string CreatorPlayerName { get; set; } = "";
    public static string RivalPlayerName { get; set; } = "";
    /// <summary>On the other player's shirt. From a game server that does not know it, the one that most wear.</summary>
    public static int OpponentsNumber { get; set => field = value is > 0 and <= HighestNumber ? value : PlayerMNG.FirstShirtNumber; }
    /// <summary>Of the last match that was played to its end.</summary>
    public static ResultType Result { get; set; }

    public static void SetSides(int creatorTeam, int rivalTeam, string? creatorName, string? rivalName) =>
        (IdCreatorTeam, IdRivalTeam, CreatorPlayerName, RivalPlayerName) =
        (creatorTeam, rivalTeam, Label.Verbatim(creatorName), Label.Verbatim(rivalName));

    [OnRestart]
    static void Reset()
    {
        SetSides(0, 0, "", "");
        (OnlineMatchStarted, OpponentsNumber, Result) = (false, 0, ResultType.Draw);
    }
}
