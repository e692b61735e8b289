/*
 * Accepts the call to show a new career and displays nothing.
 */
namespace Game.Ui.Career;

[StandIn]
public sealed class NewCareerGUI : Component
{
    public void Show() { }
}
