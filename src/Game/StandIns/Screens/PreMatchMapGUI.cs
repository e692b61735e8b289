/*
 * Takes a button and three colour flags and leaves the button's colours alone.
 */
namespace Game.Ui.Competition;

[StandIn]
public sealed class PreMatchMapGUI : Component
{
    public static void ChangeBaseColorReferences(SceneObject button, bool activeGreen, bool activeOrange, bool activeRed) { }
}
