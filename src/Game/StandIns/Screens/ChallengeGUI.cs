/*
 * Accepts the call to open the challenges and shows nothing.
 */
namespace Game.Ui.Events;

[StandIn]
public sealed class ChallengeGUI : Component
{
    public void OpenChallengeGUI() { }
}
