namespace Game.Testing;

/// <summary>A match is booked with the score that it had, ends once, pays once, and is a win only if the career counts it as one.</summary>
sealed class MatchAudit
{
    readonly List<string> complaints = [];
    readonly HashSet<string> bookedInThisMatch = [];
    readonly int winsBefore = CareerWins;
    Goals played, score;
    int winsBooked;
    bool isChallenge;

    static int CareerWins => DataManager.Instance.ClubCareerStats.MatchesWon + DataManager.Instance.NationCareerStats.MatchesWon;

    /// <summary>The booking of a match's end may wait until after a restart, when the game no longer knows the match.</summary>
    public void LookAtGame()
    {
        if (CareerTry.MatchOrNone is not null) (played, isChallenge) = (MatchINFO.Goals, ChallengeInfoState.IsInChallengeMatch);
    }

    /// <summary>The game asks for this function with a new receipt.</summary>
    public void Note(string function)
    {
        switch (function)
        {
            case "StartMatch":
                bookedInThisMatch.Clear();
                score = new(0, 0);
                break;
            case "PlayerGoal" or "PlayerAssist" or "TeamGoal": score = score with { Own = score.Own + 1 }; break;
            case "EnemyGoal": score = score with { Rival = score.Rival + 1 }; break;
            case "FinishMatch" or "CollectMatchCoins" when !bookedInThisMatch.Add(function):
                complaints.Add($"{function} was booked twice for one match");
                break;
            case "FinishMatch":
                if (score != played)
                    complaints.Add($"a match that ended {played.Own}-{played.Rival} was booked as {score.Own}-{score.Rival}");
                if (!isChallenge && score.Outcome == ResultType.Victory) winsBooked++;
                break;
        }
    }

    public IEnumerable<string> Complaints() =>
        winsBooked > CareerWins - winsBefore ? [.. complaints, "a win was booked that the career does not count"] : complaints;
}
