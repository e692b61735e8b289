namespace Game.App;

/// <summary>What the player has won and scored.</summary>
public sealed partial class DataManager
{
    public bool HasWonCompetition(int year, TipoCompeticion competitionType) =>
        HasWon(SeasonsHistory.GetValueOrDefault(year, []), competitionType);

    public bool HasWonCompetition(TipoCompeticion competitionType) =>
        HasWon([.. SeasonsHistory.Values.SelectMany(entries => entries)], competitionType);

    /// <summary>Whether a competition of this kind was won. With a league's play-off among the entries, nothing counts.</summary>
    static bool HasWon(List<CompetitionHistory> entries, TipoCompeticion type) =>
        entries.Exists(entry => entry.CompetitionType == type && entry.CompetitionWon) && !entries.Exists(IsPlayOffOfLeague);

    static bool IsPlayOffOfLeague(CompetitionHistory entry) =>
        entry.CompetitionType == TipoCompeticion.FaseEliminatoriaNacional
        && CompetitionManager.Instance.TemporadaActual.CompetitionGroups.Values
            .Where(group => group.CompetitionGroupType == CompetitionsGroup.GroupType.League)
            .Any(league => league.CompetitionPhases.Contains(entry.CompetitionID));

    /// <summary>For clubs and country together.</summary>
    public int CareerGoals => ClubCareerStats.Goals + NationCareerStats.Goals;

    /// <summary>Counted by team: after a change of club, two entries of the history can hold the same goals.</summary>
    public int GetGoalsInSeason(int season) => TeamsHistoryStats.Where(entry => entry.Key.Year == season).Sum(entry => entry.Value.Goals);

    public int GetBestGoalsInSeason() => SeasonsHistory.Keys.Select(GetGoalsInSeason).Append(CurrentSeasonStats.Goals).Max();

    /// <summary>His best place at the end of a league. 0 before the first one has ended.</summary>
    public int GetBestLeaguePlace() => SeasonsHistory.Values.SelectMany(season => season)
        .Where(entry => entry.CompetitionType == TipoCompeticion.Liga).Select(entry => entry.CompetitionResult).DefaultIfEmpty().Min();

    /// <summary>All seasons with one team together, without the team's results.</summary>
    public Statistics GetStatisticsInTeam(string teamName)
    {
        var seasons = TeamsHistoryStats.Where(entry => entry.Key.Team == teamName).Select(entry => entry.Value).ToList();
        if (seasons.Count == 0) return new();
        return new()
        {
            Matches = seasons.Sum(season => season.Matches),
            Goals = seasons.Sum(season => season.Goals),
            Hattricks = seasons.Sum(season => season.Hattricks),
            Passes = seasons.Sum(season => season.Passes),
            Assists = seasons.Sum(season => season.Assists),
            Starman = seasons.Sum(season => season.Starman),
            CumulativeScore = seasons.Sum(season => season.CumulativeScore),
            BestGoal = seasons.Max(season => season.BestGoal),
            BestPass = seasons.Max(season => season.BestPass),
        };
    }
}
