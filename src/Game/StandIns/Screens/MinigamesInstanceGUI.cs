/*
 * Hands out a new CasinoGUI per call without keeping it, so DestroyCasino has nothing to release.
 */
namespace Game.Minigames;

[StandIn]
public sealed class MinigamesInstanceGUI : Component
{
    public CasinoGUI InstantiateCasino() => new();
    public void DestroyCasino() { }
}
