/*
 * Takes the clicks for the different relations and does nothing, so none of them starts a game or
 * changes a value.
 */
namespace Game.Minigames;

[StandIn]
public sealed class FindThePairGameGUI : Component
{
    public void OnEntrenadorClick() { }
    public void OnEntrenadorSeleccionClick() { }
    public void OnEquipoClick() { }
    public void OnEquipoSeleccionClick() { }
    public void OnFansClick() { }
    public void OnFansSeleccionClick() { }
    public void OnGirlfriendClick() { }
    public void OnSponsorClick() { }
}
