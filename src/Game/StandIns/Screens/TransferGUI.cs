/*
 * Takes the choice of nation and club and shows or transfers nothing.
 */
namespace Game.Ui.Career;

[StandIn]
public sealed class TransferGUI : Component
{
    public void Show(bool swMidSeason) { }
    public void BtNationClick(int ID, Widget t) { }
    public void ButtonClubClick(int ID, int wage, int leagueID, Widget t) { }
}
