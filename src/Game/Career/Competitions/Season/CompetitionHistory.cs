namespace Game.Career.Competitions;

/// <summary>How a competition ended for the player: one entry of his career's history.</summary>
public sealed record CompetitionHistory
{
    public string TeamName { get; init; } = "";
    /// <summary>Empty in club competitions.</summary>
    public string TeamNationTLA { get; init; } = "";
    public int CompetitionID { get; init; }
    public string CompetitionTLA { get; init; } = "";
    public int CompetitionNameID { get; init; }
    public int CompetitionPhaseInfoID { get; init; }
    public TipoCompeticion CompetitionType { get; init; }
    /// <summary>The final place in a league, the phase reached in a cup.</summary>
    public int CompetitionResult { get; init; }
    public bool CompetitionWon { get; init; }
    public string CompetitionSpriteName { get; init; } = "";
    public Statistics CompetitionStats { get; init; } = new();
}
