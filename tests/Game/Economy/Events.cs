using Game.App.Saves;
using Game.Testing;

namespace Tests.Economy;

/// <summary>What tests of challenges need.</summary>
static class Events
{
    public static ChallengeInfoState Challenges => ChallengeMNG.Instance.ChallengeInfoState;

    public static void Reload(CareerTry career)
    {
        Challenges.Reflesh();
        career.Settle();
    }

    /// <summary>Lets the days pass until the event is on.</summary>
    public static ChallengeData WaitFor(CareerTry career, string id)
    {
        for (var day = 0; day < 400; day++, career.Game.Hours(24))
        {
            Reload(career);
            if (Challenges.ListChallengesData.SearchChallengeDataById(id) is { } data) return data;
        }
        throw new InvalidOperationException($"{id} is never on");
    }

    /// <summary>The season with all its tables and fixtures, and the figures of the career.</summary>
    public static string CareerAsText() => $"{JsonSerializer.SerializeTemporada(CompetitionManager.Instance.TemporadaActual)} "
        + $"{UserProfileData.CareerGoals} {UserProfileData.CareerMatches} {RewardsMNG.Instance.GoalCounter} {PlayerMNG.Instance.Elo}";
}
