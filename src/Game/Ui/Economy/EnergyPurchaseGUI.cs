namespace Game.Ui.Economy;

/// <summary>Sells energy, in the menu and in the middle of a match.</summary>
public sealed class EnergyPurchaseGUI : Component, ISingle
{
    public static void ShowEnergyPurchasePanel(bool onMatch) { }
}
