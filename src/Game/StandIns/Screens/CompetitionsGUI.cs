/*
 * Accepts the calls to enable the screen and open the calendar, without effect.
 */
namespace Game.Ui.Competition;

[StandIn]
public sealed class CompetitionsGUI : Component
{
    public void EnableGUI() { }
    public void OnButtonCalendar() { }
}
