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
}
