namespace BackEnd;

/// <summary>The service's own account of a match.</summary>
// These names are the save format: careers of old versions are read by them.
sealed class MatchReport
{
    public bool IsRunning { get; set; }
    public bool IsTutorial { get; set; }
    public bool IsChallenge { get; set; }
    public int RivalRating { get; set; }
    public int PlayerGoals { get; set; }
    /// <summary>All goals of the player's side.</summary>
    public int Goals { get; set; }
    public int RivalGoals { get; set; }
    /// <summary>What the last finished match changed.</summary>
    public int RatingChange { get; set; }
    /// <summary>Of the play that is on: each costs more than the one before.</summary>
    public int Retries { get; set; }
    public bool HadTutorialBox { get; set; }
    /// <summary>Decides the type of the next box.</summary>
    public int BoxesWon { get; set; }
}
