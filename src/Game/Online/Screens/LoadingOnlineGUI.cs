namespace Game.Online;

/// <summary>Covers the menu from the start of a search until both devices have the stadium.</summary>
public sealed class LoadingOnlineGUI : Component, ISingle
{
    [Child("Container_Online")] readonly Widget m_containerOnline = null!;
    [Child("Container_Online/Label_K_SearchingOpponent")] readonly Label m_searchingOpponent = null!;
    [Child("Container_Online/Label_K_OpponentNotFound")] readonly Label m_opponentNotFound = null!;
    [Child("Container_Online/Button_Cancel")] readonly Button m_cancelButton = null!;

    protected override void Started()
    {
        if (OnlineMatchMNG.InstanceOrNone is not { } manager) return;
        manager.OnEverythingReadyCallback += HideOnlineLS;
        manager.OnRivalNotFoundCallback += SetOpponentNotFound;
        manager.OnMatchCancelledCallback += HideOnlineLS;
    }

    public void ShowOnlineLS(Action cancelButtonCallback)
    {
        m_containerOnline.Active = true;
        m_cancelButton.Tapped.Set(cancelButtonCallback);
        (m_searchingOpponent.Active, m_opponentNotFound.Active) = (true, false);
    }

    public void SetOpponentNotFound() => (m_searchingOpponent.Active, m_opponentNotFound.Active) = (false, true);

    public void HideOnlineLS() => m_containerOnline.Active = false;
}
