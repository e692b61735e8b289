using System.Globalization;

namespace Game.Match.Core;

/// <summary>Fills the shirt names and numbers of both teams into the request for a play or cut scene.</summary>
public static class SequenceConfigHelper
{
    const int Footballers = 10, FirstNumber = 2;

    static bool IsOnlyWatched => OnlineMatchMNG.InstanceOrNone is { SimulatingSequence: true };
    static SteeredFootballer? Own => PlayerMNG.InstanceOrNone is not { } player ? null
        : new(player.Nombre, player.TShirtNumber, player.GetPlayerAgentStyle(), InventoryManager.InstanceOrNone?.EquippedBoots);

    /// <summary>The one on the player's side. In a play that is only watched, that is the online rival's.</summary>
    public static SteeredFootballer? Steered => IsOnlyWatched ? OnlineMatchINFO.Opponent : Own;
    /// <summary>The one on the other side. Only an online match has him.</summary>
    static SteeredFootballer? SteeredOpponent => IsOnlyWatched ? Own : OnlineMatchINFO.Opponent;

    public static void ConfigureAgentNamesAndNumbers(ref SCSequenceConfig config)
    {
        config.PlayerTeamNames = NamesBeside(Steered, MatchINFO.GetPlayerTeamId());
        config.OpponentTeamNames = NamesBeside(SteeredOpponent, MatchINFO.GetEnemyTeamId());
        config.PlayerTeamNumbers = NumbersBeside(Steered);
        config.OpponentTeamNumbers = NumbersBeside(SteeredOpponent);
    }

    public static void ConfigureAgentNamesAndNumbers(ref SCTransitionConfig config)
    {
        config.PlayerTeamNames = NamesBeside(Steered, MatchINFO.GetPlayerTeamId());
        config.OpponentTeamNames = NamesBeside(SteeredOpponent, MatchINFO.GetEnemyTeamId());
        config.PlayerTeamNumbers = NumbersBeside(Steered);
        config.OpponentTeamNumbers = NumbersBeside(SteeredOpponent);
    }

    public static string GoalkeeperOf(int team, IReadOnlyList<string> teamMates)
    {
        var steered = team == MatchINFO.GetPlayerTeamId() ? Steered : SteeredOpponent;
        return AgentNames.InstanceOrNone?.LastingName(
            NationOf(team), team, isTaken: name => teamMates.Contains(name) || IsCalled(steered, name)) ?? "";
    }

    /// <summary>Nobody wears his name: whoever had it makes way for the next one in the table, and the others stay who they are.</summary>
    static List<string> NamesBeside(SteeredFootballer? steered, int team)
    {
        // The names are drawn by lot. A seed of its own gives a team the same ones in every play.
        using var squadsOwn = Dice.Apart(team);
        var names = AgentNames.Instance.GetNamesByNation(NationOf(team), Footballers + 1);
        if (names.FindIndex(name => IsCalled(steered, name)) is >= 0 and var namesake) names[namesake] = names[Footballers];
        return names[..Footballers];
    }

    /// <summary>Whether this is his surname, or all of his name.</summary>
    static bool IsCalled(SteeredFootballer? steered, string name) => CultureInfo.InvariantCulture.CompareInfo.IsSuffix(
        $" {steered?.Name}", $" {name}", CompareOptions.IgnoreCase | CompareOptions.IgnoreNonSpace);

    /// <summary>A national team has names of its own nation, a club those of its country.</summary>
    static int NationOf(int team) => DataManager.Instance.FindTeam(team) is Equipo club ? club.NacionID : team;

    /// <summary>Nobody wears his number: whoever had it takes the first one from the bench.</summary>
    static List<int> NumbersBeside(SteeredFootballer? steered) => [.. Enumerable.Range(FirstNumber, Footballers)
        .Select(number => number == steered?.Number ? FirstNumber + Footballers : number)];
}
