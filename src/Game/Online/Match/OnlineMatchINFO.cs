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
    /// <summary>The other player's footballer. None outside an online match.</summary>
    public static SteeredFootballer? Opponent { get => OnlineMatchStarted ? field : null; private set; }
    /// <summary>Of the last match that was played to its end.</summary>
    public static ResultType Result { get; set; }

    public static void SetSides(int creatorTeam, int rivalTeam, string? creatorName, string? rivalName) =>
        (IdCreatorTeam, IdRivalTeam, CreatorPlayerName, RivalPlayerName) =
        (creatorTeam, rivalTeam, Label.Verbatim(creatorName), Label.Verbatim(rivalName));

    /// <param name="number">If the game server does not know it, he wears the one that most wear.</param>
    /// <param name="look">From his public profile. Empty if the game server does not tell it.</param>
    public static void SetOpponent(string? name, int number, Dictionary<string, string> look) => Opponent = new(
        Label.Verbatim(name), number is > 0 and <= HighestNumber ? number : PlayerMNG.FirstShirtNumber,
        look.Count == 0 ? null : PlayerLook.StyleOf(look),
        CardsManager.Instance.CardsDictionary.GetValueOrDefault(look.GetValueOrDefault("EquippedBoots", "")));

    [OnRestart]
    static void Reset()
    {
        SetSides(0, 0, "", "");
        (OnlineMatchStarted, Opponent, Result) = (false, null, ResultType.Draw);
    }
}
