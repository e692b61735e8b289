/*
 * Accepts the call after a match without changing any level.
 */
namespace Game.Ui.Competition;

[StandIn]
public sealed class PostMatchLevelUpGUI : Component
{
    public void SubirNivel() { }
}
