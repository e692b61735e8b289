using Game.Testing;

namespace Tests.Economy;

public sealed class ChallengeInCareerTests
{
    [Fact]
    public void The_career_goes_on_after_a_challenges_match_between_two_matchdays()
    {
        using var life = new Life(seed: 1, isOnPaper: true);
        life.Game.RaiseToLevel(3);
        while (Events.Challenges.CurrentChallengePlayerData is not { NumMatchesPlayed: > 0 } && life.Person.Matchdays < 16)
            life.LiveMatchday();

        Assert.Equal(1, Events.Challenges.CurrentChallengePlayerData?.NumMatchesPlayed);
        Assert.InRange(UserProfileData.CareerMatches, 1, life.Person.Matchdays);
    }
}
