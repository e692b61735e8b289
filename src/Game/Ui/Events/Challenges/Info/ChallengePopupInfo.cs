/*
 * Shows one event in a popup over the menu. Open adds the popup to the host, and Show fills it
 * once for the one event it will ever hold: texts, prizes, countdown and the reason that bars
 * entry. A play button is offered only when the caller passes a callback, and a ChallengeEntry
 * then carries the tap through payment and inscription. The info button opens the panel with the
 * closer look at the final prize, which is a child of this popup.
 */
using static Game.Economy.ChallengeData;
using static Game.Ui.Events.ChallengeFlagsLockerButtons;

namespace Game.Ui.Events;

/// <summary>Everything about one event, with the way in if he may take it.</summary>
public sealed class ChallengePopupInfo : Component
{
    const string Base = "Container_Base/", Prizes = Base + "Table_Prizes_Info/Container_Prizes";
    const string Items = Base + "Table_Prizes_Info/Container_Items/", Cards = Items + "Item_BootsTrainerAgent";

    [Child(Base + "Button_Close")] readonly Button close = null!;
    [Child(Base + "Button_PlayEvent")] readonly Button playPaid = null!;
    [Child(Base + "Button_PlayFree")] readonly Button playFree = null!;
    [Child(Cards + "/Button_Info")] readonly Button info = null!;
    [Child("Panel_Card_Pack")] readonly ChallengeRewardInfo rewardInfo = null!;

    public ChallengeData ChallengeData { get; private set; } = null!;

    /// <summary>Over all other screens of the menu.</summary>
    internal static SceneObject Host => Menu_Production_LS.Instance.MainNavPanel.Parent!;

    /// <param name="onChallengeBuy">Runs when he has entered. Without it the popup only tells about the event.</param>
    public static void Open(ChallengeData data, Action? onChallengeBuy) =>
        Host.Add<ChallengePopupInfo>(nameof(ChallengePopupInfo)).Show(data, onChallengeBuy);

    /// <summary>
    /// Serves the close button and is also the closeView of ChallengeEntry. For an event with a
    /// team choice the entry calls it twice, first before the choice opens and again when the
    /// events have been reloaded, so a popup that is already destroyed must be accepted here.
    /// </summary>
    public void ClosePopUpWithoutChecks()
    {
        LockChallengeButton();
        if (!IsDestroyed) Object.Destroy();
    }

    /// <summary>
    /// Leaves the popup open while the internet check holds its lock, unlike the variant without
    /// checks.
    /// </summary>
    public void ClosePopUp()
    {
        if (!IsDestroyed && !IsLockedInterface(TYPE_LOCK.BLOCK_UNTIL_INTERNET_CHECK)) Object.Destroy();
    }

    void Show(ChallengeData data, Action? onChallengeBuy)
    {
        ChallengeData = data;
        close.Tapped += ClosePopUpWithoutChecks;
        Write(Base + "Label_Event_Name", data.Name);
        Write(Base + "Panel_Info_Item/Label_Descripton", data.Description);
        Write(Base + "Panel_Info_Item/Label_Rule",
            Texts.Get("K_Challenge_Rule").Replace("$wins", $"{data.TotalStages}").Replace("$losses", $"{data.MaxNumLose}"));
        Find<Picture>(Base + "Ground").Source = ChallengeLook.GroundOf(data);
        ChallengeLook.ShowIcon(Find(Base + "Container_Icon_Event"), data);
        // An event without an end has no date to count to, so its time panel is hidden and no
        // countdown is started on the label.
        Find(Base + "Base_TimeOn").Active = !data.IsNeverEnd;
        if (!data.IsNeverEnd) ChallengeLook.CountDown(Find<Label>(Base + "Base_TimeOn/Label_TimeEndsIn"), data.EndChallengeDate);
        ShowCoins("Container_TopPrize", data.TotalCoinsReward, data.TotalStages);
        ShowCoins("Container_GuaranteedPrize", data.MinCoinRewards, MinStageSecureReward);
        // Hides both coin prizes filled above when the entry is paid with soft coins. Only the
        // final reward is then left to see.
        Find(Prizes).Active = !data.IsPaidWithSoftCoins;
        ShowFinalReward(data);

        var isOpen = ChallengeMNG.IsLevelPlayerGreaterThanMinLevel();
        var state = ChallengeMNG.Instance.ChallengeInfoState;
        // Being in this very event is no bar. If he is in event 7, the popup of event 9 gives true
        // and the popup of event 7 gives false.
        var isInAnother = state.CurrentChallenge is { } entered && entered.IdChallenge != data.IdChallenge;
        // One panel serves two reasons. A level that is too low wins over being in another event,
        // because the text below tests isOpen first. When neither applies, the text is still
        // written but the panel stays hidden.
        Find(Base + "Container_Challenge_LevelTooLow").Active = !isOpen || isInAnother;
        Write(Base + "Container_Challenge_LevelTooLow/Label_K_Challenge_LevelTooLow", isOpen
            ? Texts.Get("K_Challenge_InAnother")
            : Texts.Get("K_Challenge_LevelTooLow").Replace("$value", $"{state.ListChallengesData.MinLevelLimit}"));
        if (onChallengeBuy is not null) Offer(new(data, ClosePopUpWithoutChecks, onChallengeBuy), isOpen);
    }

    /// <summary>
    /// Shows the free or the paid button and lets the entry handle its taps. A player below the
    /// level limit sees the button, but disabled. ChallengeData must be set before this runs, since
    /// price and currency are read from it.
    /// </summary>
    void Offer(ChallengeEntry entry, bool isOpen)
    {
        var play = entry.IsFree ? playFree : playPaid;
        (play.Active, play.Enabled) = (true, isOpen);
        play.Tapped += entry.PlayChallenge;
        playPaid.Find<Label>("Label_Price").Number = ChallengeData.EntryPrice;
        playPaid.Find<Picture>("Icon").Source = ChallengeLook.Money(ChallengeData);
    }

    void ShowCoins(string prize, int coins, int wins)
    {
        Find<Label>($"{Prizes}/{prize}/Label_Item").Number = coins;
        Write($"{Prizes}/{prize}/Label_K_AtXWins", ChallengeLook.AtWins(wins));
    }

    /// <summary>
    /// Picks one of three looks for the final prize: a pack, a single card, or a generic item. The
    /// first two share the card container and the info button; the generic item gets no closer
    /// look.
    /// </summary>
    void ShowFinalReward(ChallengeData data)
    {
        Write(Items + "Label_K_AtXWins", ChallengeLook.AtWins(data.TotalStages));
        var code = ChallengeRewards.GetNameRewards(data);
        var isCard = data.FinalRewardType is RewardType.AGENT or RewardType.BOOTS or RewardType.TRAINER or RewardType.TACTIC;
        Find(isCard || data.AreALotOfRewards() ? Cards : Items + "Item_Generic").Active = true;
        // The pack is tested before the card, so a pack whose reward type is a card type is still
        // shown as a pack with its count, such as "x3" for three items.
        if (data.AreALotOfRewards())
        {
            Find(Cards + "/Items_Pack").Active = true;
            Write(Cards + "/Items_Pack/Label_Number_Items", $"x{data.CountFinalRewardsJson()}");
            info.Tapped += () => rewardInfo.ShowPack(data.GetCurrentFinalRewardJson());
        }
        else if (isCard)
        {
            Find(Cards + "/Container_Card").Active = true;
            ChallengeLook.ShowCard(Find(Cards + "/Container_Card"), code);
            info.Tapped += () => rewardInfo.ShowCard(code);
        }
        else ChallengeLook.ShowFinalReward(Find(Items + "Item_Generic"), data);
    }

    void Write(string path, string text) => Find<Label>(path).Text = text;
}
