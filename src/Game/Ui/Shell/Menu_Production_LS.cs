namespace Game.Ui.Shell;

public enum MainNavContainer { None, Home, Career, Social, Inventory, Shop }

/// <summary>The menu's hub, there while the menu scene is loaded.</summary>
public sealed class Menu_Production_LS : Component, ISingle
{
    public void ShowMainNavPanel() { }
    public void ShowPostMatch(bool played) { }
}
