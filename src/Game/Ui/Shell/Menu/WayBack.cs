namespace Game.Ui.Shell;

/// <summary>Escape in the menu: back where that costs nothing, from a page to Home, and from there out of the game.</summary>
public sealed class WayBack : Component
{
    const string HomeTab = "Panel_MainNav/Container_MainNav/Container_Resp/Button_Home";

    static Menu_Production_LS Hub => Menu_Production_LS.Instance;

    protected override void Created() => EscapeKey.Claim(Object, GoBack);

    void GoBack()
    {
        if (TutorialManager.Instance.IsLeading || GuidePanel.Instance.Guide.IsShown) return;
        if (ZVPopUpMNG.Instance.ThereIsAnActivePopup)
        {
            Screen.GoBack();
            return;
        }
        // Who leaves a trip to the shop or the casino too early breaks his promise.
        if (Promise.Shopping.IsOpen || Promise.Casino.IsOpen) return;
        if (Hub.SettingGUI.IsListOpen) Hub.SettingGUI.OnClickContainerSettingsClose();
        else if (!Screen.GoBack() && Hub.MainNavigationGUI.Find<Button>(HomeTab).IsInReach) LeavePage();
    }

    static void LeavePage()
    {
        if (Hub.MainNavigationGUI.currentSelectedContainer == MainNavContainer.HOME) QuitQuestion.Ask("K_Quit_Game");
        else Hub.MainNavigationGUI.CenterOnMainNav();
    }
}
