namespace Game.Ui.Economy;

/// <summary>The shop as a popup, for a player who needs coins or gems at once.</summary>
public sealed class ShopPopUpGUI : Component
{
    public void SetCoinsTabEnabled(Action? closeCallback) { }
    public void SetCoinsSelectedByDefault(bool centerOnCoins) { }
}
