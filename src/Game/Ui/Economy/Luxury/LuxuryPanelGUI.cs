namespace Game.Ui.Economy;

[StandIn]
public sealed class LuxuryPanelGUI : Component, ISingle
{
    public static bool NeedsRepair(ComprableItemLuxury item) => item.DurRest < item.DurMax && LujoMNG.Instance.GetOwnedLuxury().Contains(item);
    public void OpenOnLuxury() { }
    public void Refresh() { }
}
