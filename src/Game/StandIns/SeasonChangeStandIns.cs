/*
 * Passes the start of a season to CompetitionManager and the news of staying to ProgressionMNG,
 * and writes a player's figures as text.
 */
namespace Game.Ui.Competition;

[StandIn]
static class SeasonChange
{
    public static void Begin() => CompetitionManager.Instance.StartNextSeason();
    public static void TellOfNewSeason() => ProgressionMNG.TellTeamOfStaying();
}

[StandIn]
static class PlayerFigures
{
    public static string Distance(int metres) => $"{metres} m";
    /// <summary>
    /// Two decimals always stand, so 7.5 ends in "50"; the decimal sign follows the current
    /// culture.
    /// </summary>
    public static string Rating(float rating) => $"{rating:0.00}";
}
