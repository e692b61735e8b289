namespace Game.Career.Competitions;

/// <summary>What the player has done in one named competition of this season.
/// "Matches" counts all of his team's, played by him or not.</summary>
public sealed class CompetitionStatistics : Statistics
{
    public int StartingMatches { get; set; }
    public int SubstituteMatches { get; set; }

    int Played => StartingMatches + SubstituteMatches;

    public override float AverageScore => Played == 0 ? 0 : CumulativeScore / Played;

    public void UpdateStatistics(int goals, int passes, int assists, float matchScore, PlayerMatchState state, int bestGoal, int bestPass)
    {
        Matches++;
        if (state == PlayerMatchState.NotCalled) return;
        AddFigures(goals, passes, assists, matchScore, bestGoal, bestPass);
        if (state == PlayerMatchState.StartingPlayer) StartingMatches++;
        else SubstituteMatches++;
    }
}
