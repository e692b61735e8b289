using Game.Testing;
using Tests.Online;

namespace Tests.Economy;

/// <summary>The free box of a game that takes its time from the web.</summary>
public class InternetTimeTests : EconomyTest
{
    static RewardsMNG Timers => RewardsMNG.Instance;

    [Fact]
    public void No_box_is_given_without_the_time_and_a_wrong_device_clock_moves_no_timer()
    {
        using var web = new ScriptedServer { Answer = _ => (200, "no date") };
        var (openings, goalsBoxIn) = (0, Timers.TimeToSlow);
        BoxManager.Instance.OnStartOpenCardBoxCallback += _ => openings++;
        (Timers.UseInternetTime, Timers.InternetTimeServer) = (true, $"{web.Card.Address}");
        Timers.Reload();
        Career.Settle();
        RewardsGUI.Instance.OnRedBoxClick();
        LocalServer.Await(() => web.Requests.Count == 2);
        Career.Game.Seconds(4);
        Assert.Equal((0, true), (openings, Timers.CheckingInternet));

        var (rightTime, start) = ($"{Clock.Now.AddHours(5).ToUniversalTime():O}", Clock.Now);
        web.Answer = _ => (200, rightTime);
        RewardsGUI.Instance.CheckInternetRecover();
        LocalServer.Await(() => !Timers.CheckingInternet);
        Timers.CheckRewards();
        Assert.InRange((goalsBoxIn - Timers.TimeToSlow - (Clock.Now - start)).TotalSeconds, -60, 60);
        LocalServer.Await(() =>
        {
            if (Timers.QuickReward) RewardsGUI.Instance.OnRedBoxClick();
            return openings == 1;
        });
    }
}
