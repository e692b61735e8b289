namespace Game.Career.Competitions;

/// <summary>What the player has done in one named competition of this season.</summary>
public sealed class CompetitionStatistics : Statistics
{
    public int StartingMatches { get; set; }
    public int SubstituteMatches { get; set; }

    /// <summary>Of the matches that he played: "Matches" counts all of his team's.</summary>
    public override float AverageScore => StartingMatches + SubstituteMatches is var played and > 0 ? CumulativeScore / played : 0;
}
