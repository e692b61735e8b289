namespace Game.Career.Competitions;

/// <summary>What the player has done in a season, in his career or for a team.</summary>
public class Statistics
{
    const int GoalsOfHattrick = 3;
    const float BestRating = 10;

    /// <summary>Those that he played in.</summary>
    public int Matches { get; set; }
    public int Goals { get; set; }
    public int Hattricks { get; set; }
    public int Passes { get; set; }
    public int Assists { get; set; }
    /// <summary>Matches with the best rating.</summary>
    public int Starman { get; set; }
    /// <summary>The sum of all ratings, 0 to 10 each.</summary>
    public float CumulativeScore { get; set; }
    /// <summary>The longest goal and pass, in metres.</summary>
    public int BestGoal { get; set; }
    public int BestPass { get; set; }
    public int MatchesWon { get; set; }
    public int MatchesDraw { get; set; }
    public int MatchesLost { get; set; }

    public virtual float AverageScore => Matches == 0 ? 0 : CumulativeScore / Matches;

    /// <summary>A match without a call-up counts as a result only.</summary>
    public void UpdateStatistics(int goals, int passes, int assists, PlayerMatchState playerState, float matchScore, ResultType resultType,
        int bestGoal, int bestPass)
    {
        if (playerState != PlayerMatchState.NotCalled)
        {
            Matches++;
            AddFigures(goals, passes, assists, matchScore, bestGoal, bestPass);
        }
        if (resultType == ResultType.Victory) MatchesWon++;
        else if (resultType == ResultType.Draw) MatchesDraw++;
        else MatchesLost++;
    }

    protected void AddFigures(int goals, int passes, int assists, float matchScore, int bestGoal, int bestPass)
    {
        Goals += goals;
        if (goals >= GoalsOfHattrick) Hattricks++;
        Passes += passes;
        Assists += assists;
        CumulativeScore += matchScore;
        if (matchScore == BestRating) Starman++;
        BestGoal = Math.Max(BestGoal, bestGoal);
        BestPass = Math.Max(BestPass, bestPass);
    }
}
