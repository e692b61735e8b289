using static Game.Ui.Events.ChallengeFlagsLockerButtons;

namespace Game.Ui.Events;

/// <summary>From a tap on the play button to the inscription: the money, the choice of a side, and the account's answer.</summary>
/// <param name="closeView">Closes the event's popup, which this outlives.</param>
/// <param name="onChallengeBuy">Runs when the events have been read again.</param>
public sealed class ChallengeEntry(ChallengeData data, Action closeView, Action onChallengeBuy)
{
    /// <summary>Gems have filled his coins up to the price. The account does the same only when he enters.</summary>
    bool isToppedUp;

    public ChallengeData ChallengeData => data;
    public bool IsFree { get; } = State.ChallengeHistorical.IsFreeEvent(data);

    static ChallengeInfoState State => ChallengeMNG.Instance.ChallengeInfoState;
    static PlayerMNG Player => PlayerMNG.Instance;

    public void PlayChallenge()
    {
        if (IsLockedInterface(TYPE_LOCK.BLOCK_UNTIL_INTERNET_CHECK) || !ChallengeMNG.IsLevelPlayerGreaterThanMinLevel()) return;
        ChallengeMNG.Instance.CheckInternetConnectionBeforeCallback(PlayChallengeCallback);
    }

    void PlayChallengeCallback()
    {
        if (State.IsPlayerInscribedInChallenge || !ChallengeGUIPopup.EnableGUI) return;
        ChallengeGUIPopup.EnableGUI = false;
        if (IsFree || CanBuyEvent()) GoOn();
        else if (!data.IsPaidWithSoftCoins) GemTopUp.TellOfMissingGems(answered: EnableList);
        else
            GemTopUp.OfferMissingCoins(data.EntryPrice, gems =>
            {
                (isToppedUp, ChallengeGUIPopup.EnableGUI) = (true, false);
                GoOn();
            }, answered: EnableList, rounding: MathF.Truncate);
    }

    void GoOn()
    {
        if (data.IsTeamChoice)
        {
            closeView();
            ChallengePopupInfoTeam.Open(this);
        }
        else InscribeInChallenger(team: null);
    }

    public void InscribeInChallenger(int? team)
    {
        LockChallengeButton(TIME_AFTER_PAYMENT);
        if (!IsFree && !BuyEvent())
        {
            GiveUp();
            return;
        }
        LoadingScreen.ShowLS();
        State.InscribeInChallenger(data, team, IsFree, isToppedUp, isIn => RefleshDataChallenge());
    }

    /// <summary>He does not enter after all, so gems that were changed into coins come back.</summary>
    public void GiveUp()
    {
        EnableList();
        if (isToppedUp) Player.FetchCurrencyStatus();
        isToppedUp = false;
    }

    bool CanBuyEvent() => (data.IsPaidWithSoftCoins ? Player.getCoins : Player.getGems) >= data.EntryPrice;

    bool BuyEvent()
    {
        if (!CanBuyEvent()) return false;
        Player.Spend(data.EntryPrice, inGems: !data.IsPaidWithSoftCoins);
        return true;
    }

    /// <summary>Also after a refusal: the event may have ended while he was looking at it.</summary>
    void RefleshDataChallenge() => ChallengeMNG.Instance.ReloadBehindOverlay(() =>
    {
        onChallengeBuy();
        closeView();
    });

    static void EnableList() => ChallengeGUIPopup.EnableGUI = true;
}
