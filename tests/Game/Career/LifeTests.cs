using Game.Testing;

namespace Tests.Career;

/// <summary>The tireless player fails by himself when he is stuck, when the game logs an error, or when game and account differ.</summary>
public class LifeTests
{
    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 1)]
    public void A_career_goes_on_through_the_real_screens(bool isOnPaper, int matchdays)
    {
        using var life = new Life(seed: 3, isOnPaper);
        for (var i = 0; i < matchdays; i++) life.LiveMatchday();
        var figures = DataManager.Instance.CurrentSeasonStats;
        Assert.InRange(figures.MatchesWon + figures.MatchesDraw + figures.MatchesLost, 1, matchdays);
    }

    [Theory]
    [InlineData(nameof(Wildness))]
    [InlineData(nameof(Restarts))]
    [InlineData(nameof(BadService))]
    public void A_career_survives(string kind)
    {
        using var life = new Life(seed: 4, isOnPaper: true);
        Trouble trouble = kind switch
        {
            nameof(Wildness) => new Wildness(),
            nameof(Restarts) => new Restarts(meanSecondsBetween: 30),
            _ => new BadService(),
        };
        life.Troubles.Add(trouble);
        while (trouble.Count < 10) life.LiveMatchday();
    }

    [Fact]
    public void What_was_earned_in_the_last_frame_before_a_kill_arrives_once()
    {
        using var career = new CareerTry();
        var coins = PlayerMNG.Instance.getCoins;
        Payout.Coins(70);
        career.Kill();
        career.Launch();
        career.WaitForHome();
        Assert.Equal(coins + 70, PlayerMNG.Instance.getCoins);

        career.Faults.LosesAnswers = true;
        Payout.Coins(5);
        career.Settle();
        career.Restart(isKilled: true);
        Assert.Equal(coins + 75, PlayerMNG.Instance.getCoins);
    }

    [Fact]
    public void What_was_earned_while_the_service_was_broken_arrives_after_a_retry()
    {
        using var career = new CareerTry();
        var coins = PlayerMNG.Instance.getCoins;
        career.Faults.Error = ServiceError.Broken;
        Payout.Coins(70);
        career.Game.Until(() => ZVPopUpMNG.Instance.NoConnectionPopUp);
        career.Faults.Error = 0;
        new Person(career, seed: 1).Until("he is connected", () => PlayfabManager.Instance.LoggedIn);
        career.Restart();
        Assert.Equal(coins + 70, PlayerMNG.Instance.getCoins);
    }

    [Fact]
    public void A_career_that_was_killed_during_its_reset_does_not_come_back()
    {
        using var career = new CareerTry();
        career.Close();
        Settings.Set(ProfileReset.UnderWay, 1);
        career.Launch();
        career.Game.Until(() => TutorialManager.Instance.OnTutorialMatch);
        Assert.Empty(ProfileManager.Instance.Profiles);
    }
}
