namespace Game.Career.Competitions;

/// <summary>What the player has done: his figures, awards and history.</summary>
public sealed partial class CompetitionManager
{
    public Signal OnPlayerAwardWonCallback = new();

    public void UpdatePlayerStats(CompeticionBase competition, EquipoBase team, int goals, int passes, int assists,
        PlayerMatchState statusConvocado, float matchScore, ResultType resultType, int bestGoal, int bestPass)
    {
        var ofTeam = (TemporadaActual.AñoActual, team.Nombre);
        if (!World.TeamsHistoryStats.ContainsKey(ofTeam)) World.TeamsHistoryStats[ofTeam] = new();
        var ofCareer = competition.IsCompeticionSelecciones() ? World.NationCareerStats : World.ClubCareerStats;
        foreach (var figures in new[] { World.CurrentSeasonStats, ofCareer, World.TeamsHistoryStats[ofTeam] })
            figures.UpdateStatistics(goals, passes, assists, statusConvocado, matchScore, resultType, bestGoal, bestPass);
        World.SavePlayerCareerStats();

        if (goals > 0) RewardsMNG.Instance.AddGoals(goals);
        ProfileDataUpdater.Instance.UpdateGoals();
        ProfileDataUpdater.Instance.UpdateMatches();
        ProfileDataUpdater.Instance.UpdateTransferValue();
    }

    /// <summary>Stores an award once for each season. The signal is raised at every call.</summary>
    public void AddPlayerAward(PlayerAward award)
    {
        var awards = OfThisSeason(World.PlayerAwards);
        if (!awards.Contains(award)) awards.Add(award);
        OnPlayerAwardWonCallback.Raise();
        World.SavePlayerAwards();
    }

    public void AddCompetitionHistory(CompetitionHistory entry)
    {
        OfThisSeason(World.SeasonsHistory).Add(entry);
        World.SaveSeasonHistoryJson();
        ProfileDataUpdater.Instance.UpdateCups();
    }

    List<T> OfThisSeason<T>(OrderedDictionary<int, List<T>> seasons)
    {
        var season = TemporadaOrNone?.AñoActual ?? 1;
        if (!seasons.TryGetValue(season, out var all)) seasons[season] = all = [];
        return all;
    }
}
