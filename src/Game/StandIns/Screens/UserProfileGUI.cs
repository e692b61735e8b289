/*
 * Accepts the call to show the user's profile and displays nothing.
 */
namespace Game.Ui.Career;

[StandIn]
public sealed class UserProfileGUI : Component
{
    public void ShowUserProfileGUI() { }
}
