using Game.Testing;

namespace Tests.Services;

public class AdsTests
{
    [Theory]
    [InlineData(true, 5, false)]
    [InlineData(true, 6, true)]
    [InlineData(false, 6, false)]
    public void Half_time_has_an_advert_only_when_switched_on_and_after_the_first_matches(bool isOn, int matches, bool isShown)
    {
        using var paper = new PaperMatch();
        RemoteConfigTests.Fetch(paper.Game, $$"""{ "show_ads": "{{isOn}}", "ads_halftime": 1.01 }""");
        CompetitionManager.Instance.TemporadaActual.PartidosAcumulados = matches;
        ZVAds.Instance.ChacheInterstial();
        paper.Game.Frames();
        SCEvents.Notify(SCEventTypes.MatchHalfTime);
        Assert.Equal(isShown, AdsManager.Instance.Object.All<SponsorSpot>().Any());
    }

    [Theory]
    [InlineData("sponsor-video", "second cancel", "first shown", "first success")]
    [InlineData("", "first error", "second cancel")]
    public void Each_of_two_quick_requests_gets_one_answer(string unit, params string[] expected)
    {
        using var game = new TestGame();
        game.Load("Global_Persistant");
        AdsManager.Instance.AD_VIDEO = unit;
        var heard = new List<string>();
        foreach (var who in new[] { "first", "second" })
            AdsManager.Instance.RewardedVideo(() => heard.Add($"{who} success"), () => heard.Add($"{who} cancel"),
                () => heard.Add($"{who} error"), () => heard.Add($"{who} shown"));
        game.Seconds(12);
        Assert.Equal(expected.Order(), heard.Order());
    }
}
