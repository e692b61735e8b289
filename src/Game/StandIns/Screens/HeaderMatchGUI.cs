/*
 * Accepts the request to refresh the header and leaves it as it is.
 */
namespace Game.Ui.Competition;

[StandIn]
public sealed class HeaderMatchGUI : Component
{
    public void UpdateDataHeader() { }
}
