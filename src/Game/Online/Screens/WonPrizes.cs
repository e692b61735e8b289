using Game.Career.Messages;
using Game.Online.Records;
using static Game.Online.KamunoAPIResponseHelper;

namespace Game.Online;

/// <summary>What the player has won in weeks that are over. It waits on the game server, and a key over the ranking fetches it.</summary>
sealed class WonPrizes
{
    /// <summary>Real seconds for which the wait is shown at most.</summary>
    const float CollectSeconds = 1.5f;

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
    static int GemsOf(List<LeagueReward> prizes) => prizes.Sum(prize => prize.Quantity);

    public void Ask() => Client.GetCurrentProfile(CreateResponseHelper<ProfileAPIDataMessage>(answer =>
    {
        // A prize that the server's keeper has struck off is not to be had any more, and must not hold up the others.
        var ids = answer.Profile.SelectMany(own => own.LeagueRewards);
        won = [.. ids.Select(id => Known.FirstOrDefault(prize => prize.Id == id)).OfType<LeagueReward>()];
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
        var ids = System.Text.Json.JsonSerializer.Serialize(prizes.Select(prize => prize.Id));
        Client.PostRedeemLeagueRewardList(ids, CreateResponseHelper((string _) => PayOut(GemsOf(prizes)), (code, _) =>
        {
            LoadingScreen.HideLS();
            ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp(OnlineAccount.Excuse(code));
        }));
    }

    static void PayOut(int gems)
    {
        LoadingScreen.HideLS();
        Payout.Gems(gems);
        ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp(Texts.Get("K_RankingPaid").Replace("$value", $"{gems}"));
    }
}
