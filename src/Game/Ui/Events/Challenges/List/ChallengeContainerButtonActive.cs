/*
 * Fills one row of the list. The constructor decides whether the event can be entered, activates
 * the matching one of two buttons and writes head, icon, prizes and price into that button alone.
 * AddEvents uses the same decision to choose what a tap runs, so look and action agree.
 */
namespace Game.Ui.Events;

/// <summary>The row of an event that he is not in. It is grey while he cannot enter it, and then only tells about it.</summary>
sealed class ChallengeContainerButtonActive
{
    const string Info = "Table_Info_Event/";

    readonly ChallengeData data;
    readonly Button m_btOpenEvent;
    readonly bool m_isEventEnabled;

    public ChallengeContainerButtonActive(SceneObject row, ChallengeData data)
    {
        this.data = data;
        // Must be set before the next line picks the button by it. It stays fixed for the life of
        // the row, so a change of state shows only when the row is built anew.
        m_isEventEnabled = IsChallengeEnabled(data);
        m_btOpenEvent = row.Find<Button>(m_isEventEnabled ? "Container_Button_Available" : "Container_Button_Off");
        m_btOpenEvent.Active = true;
        SettingReferencesNormalCase(m_btOpenEvent);
    }

    static ChallengeInfoState State => ChallengeMNG.Instance.ChallengeInfoState;

    /// <summary>
    /// Once he is in an event, that one alone counts as enabled. In event 7 the answer is true for
    /// 7 and false for 9, without asking IsEnableEvent.
    /// </summary>
    public static bool IsChallengeEnabled(ChallengeData data) =>
        State.CurrentChallenge is { } entered ? entered.IdChallenge == data.IdChallenge : ChallengeData.IsEnableEvent(data);

    void SettingReferencesNormalCase(SceneObject look)
    {
        ChallengeLook.ShowHead(look, data);
        ChallengeLook.ShowIcon(look.Find(Info + "Container_Icon_Event"), data);
        ChallengeLook.ShowFinalReward(look.Find(Info + "Container_FinalReward"), data);
        look.Find(Info + "Container_TopPrize").Active = !data.IsPaidWithSoftCoins;
        look.Find<Label>(Info + "Container_TopPrize/Label_Item").Number = data.TotalCoinsReward;
        SetCostInGems(look);
    }

    /// <summary>Shows the price, "free entry", or the level that he still has to reach.</summary>
    void SetCostInGems(SceneObject look)
    {
        // The two flags leave exactly one of the three containers visible. With a level that is
        // too low, even a free event shows only the level text.
        var (mayEnter, isFree) = (ChallengeMNG.IsLevelPlayerGreaterThanMinLevel(), State.ChallengeHistorical.IsFreeEvent(data));
        look.Find(Info + "Container_FreeEntry").Active = mayEnter && isFree;
        look.Find(Info + "Container_Cost").Active = mayEnter && !isFree;
        look.Find(Info + "Container_LevelTooLow").Active = !mayEnter;
        look.Find<Picture>(Info + "Container_Cost/Icon").Source = ChallengeLook.Money(data);
        look.Find<Label>(Info + "Container_Cost/Label_Item").Number = data.EntryPrice;
        look.Find<Label>(Info + "Container_LevelTooLow/Label").Text =
            CardWords.LevelText(State.ListChallengesData.MinLevelLimit);
    }

    public void AddEvents(Action<ChallengeData> onClickEvent, Action<ChallengeData> onClickEventToShowInfo) =>
        m_btOpenEvent.Tapped += () => (m_isEventEnabled ? onClickEvent : onClickEventToShowInfo)(data);
}
