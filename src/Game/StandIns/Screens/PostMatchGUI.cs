/*
 * Takes the calls for the table and the earnings and shows neither.
 */
namespace Game.Ui.Competition;

[StandIn]
public sealed class PostMatchGUI : Component
{
    public void ShowClasification(bool played) { }
    public void ShowEarnings(bool start) { }
}
