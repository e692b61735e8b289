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

    [Theory, InlineData(540, 960), InlineData(1280, 720)]
    public void Whoever_clicks_on_between_two_matches_pays_once(int width, int height)
    {
        using var life = new Life(seed: 1, isOnPaper: true);
        Window.Resize(new(width, height));
        life.Game.RaiseToLevel(5);
        life.Game.Give(coins: 50_000, gems: 3000);
        var curiosity = new Curiosity(life) { IsNervous = true };
        curiosity.PressEverything();
        Assert.Empty(curiosity.PaidTwice);
        Assert.InRange(curiosity.Pressed, 100, int.MaxValue);
    }
}
