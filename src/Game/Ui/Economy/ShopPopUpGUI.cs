namespace Game.Ui.Economy;

/// <summary>The shop as a popup, for a player who needs coins or gems at once. Until the game has a shop it can only be closed.</summary>
[StandIn]
public sealed class ShopPopUpGUI : Component
{
    [Child("Panel_ShopPopup/Button_Close")] readonly Button close = null!;

    protected override void Created() => close.Tapped += Object.Destroy;

    public void SetCoinsTabEnabled(Action? closeCallback)
    {
        if (closeCallback is not null) close.Tapped += closeCallback;
    }

    public void SetCoinsSelectedByDefault(bool centerOnCoins) { }
}
