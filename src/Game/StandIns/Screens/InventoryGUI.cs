namespace Game.Ui.Economy;

[StandIn]
public sealed class InventoryGUI : Component
{
    public void LoadCardsInPreMatch() { }
    public void ResetScrollView() { }
    public void CenterOnSkills(bool smooth) { }
}
