using Game.Testing;

namespace Tests.Shell;

public class ButtonTests
{
    [Fact]
    public void Every_button_between_two_matches_does_something_and_every_screen_has_a_way_back()
    {
        using var life = new Life(seed: 1, isOnPaper: true);
        life.Game.RaiseToLevel(5);
        life.Game.Give(coins: 20_000, gems: 1000);
        var curiosity = new Curiosity(life);
        curiosity.PressEverything();
        Assert.True(curiosity.Faults.Count == 0, string.Join("\n", curiosity.Faults));
        Assert.InRange(curiosity.Pressed, 120, int.MaxValue);
    }
}
