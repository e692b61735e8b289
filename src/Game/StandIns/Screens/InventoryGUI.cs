/*
 * Takes the inventory's calls without effect; Subscribe registers nothing, so UnSubscribe has
 * nothing to undo.
 */
namespace Game.Ui.Economy;

[StandIn]
public sealed class InventoryGUI : Component, ISingle
{
    public void Subscribe() { }
    public void UnSubscribe() { }
    public void LoadCardsInPreMatch() { }
    public void ResetScrollView() { }
    public void CenterOnSkills(bool smooth) { }
}
