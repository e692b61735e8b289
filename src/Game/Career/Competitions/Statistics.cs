namespace Game.Career.Competitions;

/// <summary>What the player has done in a season, in his career or for a team.</summary>
public class Statistics
{
    public int Matches { get; set; }
    public int Goals { get; set; }
    public int Hattricks { get; set; }
    public int Passes { get; set; }
    public int Assists { get; set; }
    /// <summary>Matches with a rating of 10.</summary>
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
}
