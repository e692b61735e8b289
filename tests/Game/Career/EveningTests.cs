using Game.Testing;

namespace Tests.Career;

/// <summary>The numbers of energy, boxes, levels and prices together must make a good start.</summary>
public class EveningTests
{
    [Fact]
    public void The_first_evening_has_no_long_wait_and_brings_boxes_a_negotiation_and_some_luxury()
    {
        using var life = new Life(seed: 1, isOnPaper: true, isNewPlayer: true);
        using var evenings = new Evenings(life);
        var evening = evenings.LiveNext();

        Assert.InRange(evening.LongestWait.TotalMinutes, 0, 5);
        Assert.True(evening is { WonBoxesOpened: >= 5, Negotiations: >= 1, LuxuryItems: >= 1, GemsEarned: >= 20 }, $"{evening}");
        Assert.True(evening.WinsWithoutBox < evening.Wins / 2, $"{evening}");
    }
}
