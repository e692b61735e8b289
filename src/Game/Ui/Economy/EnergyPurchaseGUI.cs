namespace Game.Ui.Economy;

/// <summary>Stands in for the panel that will sell energy: nothing opens yet.</summary>
[StandIn]
public sealed class EnergyPurchaseGUI : ShopBaseGUI, ISingle
{
    public static void ShowEnergyPurchasePanel(bool onMatch) { }
    public static void ShowFirstTimeRefill() { }
    public void OnButtonClose() { }
}
