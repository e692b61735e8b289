namespace Game.Ui.Shell;

/// <summary>Escape in the menu: back where that costs nothing, from a page to where he came from, and from Home out of the game.</summary>
public sealed class WayBack : Component
{
    const string HomeTab = "Panel_MainNav/Container_MainNav/Container_Resp/Button_Home";

    static Menu_Production_LS Hub => Menu_Production_LS.Instance;

    protected override void Created() => EscapeKey.ClaimIfOfUse(Object, GoBack);

    static bool GoBack()
    {
        var popUps = ZVPopUpMNG.Instance;
        if (TutorialManager.Instance.IsLeading || GuidePanel.Instance.Guide.IsShown) return GuidePanel.Instance.GoBack() || popUps.IsAsking;
        if (popUps.IsAsking)
        {
            Screen.GoBack();
            return true;
        }
        // Who leaves a trip to the shop or the casino too early breaks his promise.
        if (Promise.Shopping.IsOpen || Promise.Casino.IsOpen) return false;
        // What a toast says belongs to the page that he leaves.
        if (popUps.ThereIsAnActivePopup) popUps.DismissPopUp();
        if (Hub.SettingGUI.IsListOpen) Hub.SettingGUI.OnClickContainerSettingsClose();
        else if (!Screen.GoBack()) return LeavePage();
        return true;
    }

    static bool LeavePage()
    {
        var pages = Hub.MainNavigationGUI;
        if (!pages.Find<Button>(HomeTab).IsInReach) return false;
        if (pages.currentSelectedContainer == MainNavContainer.HOME) QuitQuestion.Ask("K_Quit_Game");
        else pages.CenterOnTab(pages.PageBefore);
        return true;
    }
}
