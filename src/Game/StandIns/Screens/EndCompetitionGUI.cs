/*
 * Takes a competition's ID and outcome and shows nothing for them.
 */
namespace Game.Ui.Competition;

[StandIn]
public sealed class EndCompetitionGUI : Component
{
    public void Show(int ID, bool swWin) { }
}
