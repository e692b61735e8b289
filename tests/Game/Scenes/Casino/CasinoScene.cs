namespace Tests.Visual;

/// <summary>A scene in the casino or at the memory game, which both begin on the social page.</summary>
abstract class CasinoScene : MatchDayScene
{
    protected static CasinoGUI Casino => Hub.ScreenOf<CasinoGUI>();

    protected void StartOnSocialPage()
    {
        StartAtHome();
        Career.Give(coins: 5000);
        TapAndWait("Button_Social");
        Seconds(0.5f);
    }

    protected void EnterCasino()
    {
        TapAndWait("Container_Casino/Button_Casino");
        Seconds(0.3f);
    }

    protected void CheckAccount()
    {
        Step("the account holds what the game shows");
        Game.Testing.AccountAgrees.Check(Career);
    }
}
