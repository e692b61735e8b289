/*
 * Reports the casino as closed at once, within the click itself.
 */
namespace Game.Minigames;

[StandIn]
public sealed class CasinoGUI
{
    public void OnCasinoClick(Action onCasinoClosed) => onCasinoClosed();
}
