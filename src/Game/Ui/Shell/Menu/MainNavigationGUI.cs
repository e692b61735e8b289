namespace Game.Ui.Shell;

[StandIn]
public sealed class MainNavigationGUI : Component
{
    public Signal OnEnabledCallback = new(), OnDisabledCallback = new();
}
