namespace Game.Ui.Competition;

/// <summary>The player's own figures in a competition, over all its stages of this season.</summary>
public sealed class CompetitionStatisticsGUI : Component
{
    [Child("ScrollView/Grid")] readonly Widget rows = null!;

    public void FillStatistics(CompeticionBase competicion) => PlayerFigures.Fill(rows, competicion.PlayersFigures);
}
