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

        Assert.Empty(evenings.Pace.Misses());
        Assert.True(evening is { GemsEarned: >= 20, Retries: >= 5 }, $"{evening}");
        Assert.True(evening.WinsWithoutBox < evening.Wins / 2, $"{evening}");
    }
}
