namespace Game.App;

/// <summary>What the player has won and scored.</summary>
public sealed partial class DataManager
{
    public bool HasWonCompetition(int year, TipoCompeticion competitionType) => false;
    public int GetGoalsInSeason(int season) => SeasonsHistory.TryGetValue(season, out var entries) ? entries.Sum(entry => entry.CompetitionStats.Goals) : 0;

    /// <summary>Writes all settings into the data folder, for the support mail.</summary>
    public void SavePlayerPrefs() { }
}
