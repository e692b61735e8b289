namespace Game.Career.Messages;

/// <summary>The ways on which a message leads the player away from the coming match.</summary>
static class Outing
{
    const float SecondsUntilShop = 0.3f;

    public static void ToLuxuryShop() => LeavePreMatch()?.MainNavigationGUI.DelayedCenterOnLuxury(SecondsUntilShop);
    public static void ToCasino() => LeavePreMatch()?.OpenCasino();

    static Menu_Production_LS? LeavePreMatch()
    {
        var menu = Menu_Production_LS.InstanceOrNone;
        menu?.PreMatchClasificationGUI.OnButtonBack();
        return menu;
    }
}
