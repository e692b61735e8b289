namespace Game.Ui.Shell;

/// <summary>The menu's hub, there while the menu scene is loaded.</summary>
[StandIn]
public sealed class Menu_Production_LS : LevelScript, ISingle
{
    public MainNavigationGUI MainNavigationGUI { get; set; } = null!;

    public void ShowMainNavPanel() { }
    public void ShowPostMatch(bool played) { }

    public override void OnLoad() => IsLoaded = true;
}
