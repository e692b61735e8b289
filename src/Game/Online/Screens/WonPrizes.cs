using Game.Online.Records;
using static Game.App.PlayerPrefKeys;
using static Game.Online.KamunoAPIResponseHelper;

namespace Game.Online;

/// <summary>What the player has won in weeks that are over. It waits on the game server, and a key over the ranking fetches it.</summary>
sealed class WonPrizes
{
    /// <summary>Real seconds for which the wait is shown at most.</summary>
    const float CollectSeconds = 1.5f;
    /// <summary>Stands between the names of prizes in the settings store.</summary>
    const char Between = '#';

    readonly Widget box;
    readonly Button collect;
    List<LeagueReward> won = [];

    public WonPrizes(Widget box)
    {
        this.box = box;
        collect = box.Find<Button>("Button_Collect ");
    }

    static ZVBaseAPIClientMNG Client => ZVBaseAPIClientMNG.Instance;
    static IEnumerable<LeagueReward> Known => (RankingLeaguesMNG.Instance.OnlineLeagueRewards ?? []).Values.SelectMany(prizes => prizes);
    /// <summary>A prize that the server's keeper has struck off is not to be had any more, and must not hold up the others.</summary>
    static List<LeagueReward> Find(IEnumerable<string> ids) =>
        [.. ids.Select(id => Known.FirstOrDefault(prize => prize.Id == id)).OfType<LeagueReward>()];
    static int GemsOf(List<LeagueReward> prizes) => prizes.Sum(prize => prize.Quantity);

    public void Ask() => Client.GetCurrentProfile(CreateResponseHelper<ProfileAPIDataMessage>(answer =>
    {
        var ids = answer.Profile.SelectMany(own => own.LeagueRewards).ToList();
        PayUnanswered(ids);
        won = Find(ids);
        if (won.Count > 0) Offer();
    }, null));

    public void Offer()
    {
        collect.Find<Label>("Label_Prize").Text = $"{GemsOf(won)}";
        collect.Tapped.Set(Collect);
        box.Active = true;
    }

    public void Withdraw() => box.Active = false;

    public void Collect()
    {
        // The ranking may be opened again, and the list filled anew, before the server has answered.
        (var prizes, won) = (won, []);
        Withdraw();
        LoadingScreen.ShowLS(CollectSeconds);
        var ids = prizes.Select(prize => prize.Id).ToList();
        var asked = string.Join(Between, ids);
        Settings.Set(RANKING_PRIZES_ASKED, asked);
        Client.PostRedeemLeagueRewardList(System.Text.Json.JsonSerializer.Serialize(ids), CreateResponseHelper((string _) =>
        {
            LoadingScreen.HideLS();
            if (Settings.Get(RANKING_PRIZES_ASKED, "") == asked) PayOut(prizes);
        }, (code, _) =>
        {
            LoadingScreen.HideLS();
            ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp(OnlineAccount.Excuse(code));
        }));
    }

    /// <summary>What was asked for and is no longer held has been handed out, though the server's answer got lost.</summary>
    static void PayUnanswered(List<string> held)
    {
        var asked = Settings.Get(RANKING_PRIZES_ASKED, "").Split(Between, StringSplitOptions.RemoveEmptyEntries);
        if (!asked.Any(held.Contains) && Find(asked) is { Count: > 0 } missed) PayOut(missed);
    }

    static void PayOut(List<LeagueReward> prizes)
    {
        Settings.Delete(RANKING_PRIZES_ASKED);
        var gems = GemsOf(prizes);
        Payout.Gems(gems);
        ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp(Texts.Get("K_RankingPaid").Replace("$value", $"{gems}"));
    }
}
