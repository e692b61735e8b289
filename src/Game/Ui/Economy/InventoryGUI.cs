namespace Game.Ui.Economy;

/// <summary>The training page, with the player's cards.</summary>
[StandIn]
public sealed class InventoryGUI : Component, ISingle
{
    public void Subscribe() { }
    public void UnSubscribe() { }
}
