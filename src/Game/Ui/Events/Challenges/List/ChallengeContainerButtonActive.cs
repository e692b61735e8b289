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
        var state = ChallengeMNG.Instance.ChallengeInfoState;
        this.data = data;
        m_isEventEnabled = !state.IsPlayerInscribedInChallenge && ChallengeData.IsEnableEvent(data);
        var look = m_btOpenEvent = row.Find<Button>(m_isEventEnabled ? "Container_Button_Available" : "Container_Button_Off");
        look.Active = true;
        ChallengeLook.ShowHead(look, data);
        ChallengeLook.ShowIcon(look.Find(Info + "Container_Icon_Event"), data);
        ChallengeLook.ShowFinalReward(look.Find(Info + "Container_FinalReward"), data);
        look.Find(Info + "Container_TopPrize").Active = !data.IsPaidWithSoftCoins;
        look.Find<Label>(Info + "Container_TopPrize/Label_Item").Number = data.TotalCoinsReward;

        var isFree = state.ChallengeHistorical.IsFreeEvent(data);
        (look.Find(Info + "Container_FreeEntry").Active, look.Find(Info + "Container_Cost").Active) = (isFree, !isFree);
        look.Find<Picture>(Info + "Container_Cost/Icon").Source = ChallengeLook.Money(data);
        look.Find<Label>(Info + "Container_Cost/Label_Item").Number = data.EntryPrice;
    }

    public void AddEvents(Action<ChallengeData> onClickEvent, Action<ChallengeData> onClickEventToShowInfo) =>
        m_btOpenEvent.Tapped += () => (m_isEventEnabled ? onClickEvent : onClickEventToShowInfo)(data);
}
