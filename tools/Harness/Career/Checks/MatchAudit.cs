using System.Text.Json;

namespace Game.Testing;

/// <summary>
/// A match is booked with the score that it had, ends once, is a win only if the career counts it as one, and brings him its wages,
/// experience and relationships once.
/// </summary>
sealed class MatchAudit
{
    readonly List<string> complaints = [];
    readonly HashSet<string> bookedInThisMatch = [];
    readonly List<(string Function, float Amount)> owed = [];
    readonly int winsBefore = CareerWins;
    int matchesSeen = CareerMatches;
    Goals played, score;
    int winsBooked;
    bool isChallenge;

    static int CareerWins => DataManager.Instance.ClubCareerStats.MatchesWon + DataManager.Instance.NationCareerStats.MatchesWon;

    static int CareerMatches => DataManager.Instance.ClubCareerStats.Matches + DataManager.Instance.NationCareerStats.Matches;

    /// <summary>The booking of a match's end may wait until after a restart, when the game no longer knows the match.</summary>
    public void LookAtGame()
    {
        if (CareerTry.MatchOrNone is null) return;
        (played, isChallenge) = (MatchINFO.Goals, ChallengeInfoState.IsInChallengeMatch);
        if (CareerMatches > matchesSeen) OweGains();
        matchesSeen = CareerMatches;
    }

    /// <summary>The career has just counted the match that is on.</summary>
    void OweGains() => owed.AddRange(new (string Function, float Amount)[]
    {
        ("CollectMatchCoins", MatchINFO.GetCoinsTotal() + MatchINFO.GetCoinsTotalAgente()), ("GrantExperience", MatchINFO.Experience),
        ("UpdateRelationship", MatchINFO.BossIncrement), ("UpdateRelationship", MatchINFO.TeamIncrement),
        ("UpdateRelationship", MatchINFO.FansIncrement),
    }.Where(gain => gain.Amount != 0));

    /// <summary>The game asks for this function with a new receipt.</summary>
    public void Note(string function, JsonElement arguments)
    {
        foreach (var name in new[] { "Coins", "Amount", "amount" })
            if (arguments.ValueKind == JsonValueKind.Object && arguments.TryGetProperty(name, out var amount)
                && amount.ValueKind == JsonValueKind.Number)
                owed.Remove((function, amount.GetSingle()));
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
    [
        .. complaints, .. owed.Select(gain => $"a match was played, and its {gain.Function} of {gain.Amount} never came"),
        .. winsBooked > CareerWins - winsBefore ? ["a win was booked that the career does not count"] : Array.Empty<string>(),
    ];
}
