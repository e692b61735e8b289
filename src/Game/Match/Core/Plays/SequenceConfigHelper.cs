namespace Game.Match.Core;

/// <summary>Fills the shirt names and numbers of both teams into the request for a play or cut scene.</summary>
public static class SequenceConfigHelper
{
    const int Footballers = 10, FirstNumber = 2;

    /// <summary>The name and number of the footballer whom a player steers: in a play that is only watched, the online rival's.</summary>
    public static (string Name, int Number)? PlayersBack =>
        OnlineMatchMNG.InstanceOrNone is { SimulatingSequence: true } online
            ? (online.ImTheHost ? OnlineMatchINFO.RivalPlayerName : OnlineMatchINFO.CreatorPlayerName, OnlineMatchINFO.OpponentsNumber)
            : PlayerMNG.InstanceOrNone is { } player ? (player.Nombre, player.TShirtNumber) : null;

    public static void ConfigureAgentNamesAndNumbers(ref SCSequenceConfig config)
    {
        config.PlayerTeamNames = NamesOf(MatchINFO.GetPlayerTeamId());
        config.OpponentTeamNames = NamesOf(MatchINFO.GetEnemyTeamId());
        config.PlayerTeamNumbers = NumbersOfTeamMates();
        config.OpponentTeamNumbers = Numbers();
    }

    public static void ConfigureAgentNamesAndNumbers(ref SCTransitionConfig config)
    {
        config.PlayerTeamNames = NamesOf(MatchINFO.GetPlayerTeamId());
        config.OpponentTeamNames = NamesOf(MatchINFO.GetEnemyTeamId());
        config.PlayerTeamNumbers = NumbersOfTeamMates();
        config.OpponentTeamNumbers = Numbers();
    }

    public static string GoalkeeperOf(int team, IReadOnlyList<string> teamMates) =>
        AgentNames.InstanceOrNone?.LastingName(NationOf(team), team, taken: teamMates) ?? "";

    static List<string> NamesOf(int team)
    {
        // The names are drawn by lot. A seed of its own gives a team the same ones in every play.
        using var squadsOwn = Dice.Apart(team);
        return AgentNames.Instance.GetNamesByNation(NationOf(team), Footballers);
    }

    /// <summary>A national team has names of its own nation, a club those of its country.</summary>
    static int NationOf(int team) => DataManager.Instance.Equipos.GetValueOrDefault(team) is Equipo club ? club.NacionID : team;

    static List<int> Numbers() => [.. Enumerable.Range(FirstNumber, Footballers)];

    /// <summary>Nobody wears the player's number: whoever had it takes the first one from the bench.</summary>
    static List<int> NumbersOfTeamMates() =>
        Numbers().ConvertAll(number => number == PlayersBack?.Number ? FirstNumber + Footballers : number);
}
