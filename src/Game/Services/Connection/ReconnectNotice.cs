namespace Game.Services;

/// <summary>
/// Asks the player to connect again. Nothing else leads back to a login, so the notice comes again when the popups have refused or
/// dropped it.
/// </summary>
sealed class ReconnectNotice(PlayfabManager account)
{
    const float SecondsBetweenOffers = 0.5f;

    bool isNeeded;
    float next;

    public void Show()
    {
        // A game that was given no service has nothing to connect to.
        if (GameServices.Accounts == GameServices.Nobody) return;
        (isNeeded, next) = (true, Clock.Real + SecondsBetweenOffers);
        if (!ZVPopUpMNG.Instance.NoConnectionPopUp) ZVPopUpMNG.Instance.ShowNoInternetConnectionPopup(account.Reconnect, account.Trouble);
    }

    /// <summary>In every frame.</summary>
    public void Keep()
    {
        if (isNeeded && Clock.Real >= next) Show();
    }

    public void Dismiss()
    {
        isNeeded = false;
        ZVPopUpMNG.Instance.WithdrawNoInternetConnectionPopup();
    }
}
