namespace Game.Ui.Career;

[StandIn]
public sealed class TransferGUI : Component
{
    public void Show(bool swMidSeason) { }
}
