/*
 * Upgrades one pair of boots, tries another with too few coins on the account, and at last raises
 * that one together with the player's own level. The parts build on each other: the refused boots
 * must still be at level 1 when UpgradeToNewLevel takes them up, and coins are set anew before
 * each of these tries. GoOnAfterExperience clears the way for the next tap, whether or not a new
 * level came up.
 */
namespace Tests.Visual;

/// <summary>Cards are raised for coins, and against an account that refuses.</summary>
sealed class CardUpgradeScene : TrainingPageScene
{
    const string Boots = "Boots_Common_01", Other = "Boots_Epic_01", UpgradeKey = Details + "Container_Base/Button_Upgrade",
        Show = "Panel_CardUpgrade";

    protected override void Steps()
    {
        StartOnPage((Boots, 3), (Other, 3));
        var boots = Card(Boots);
        SetCoins(100);
        TapCard(Boots);
        PicturesInBothShapes("details");
        var (experience, copies) = (Player.CurExp, boots.CurrentCards);
        Tap(UpgradeKey);
        Seconds(1);
        Picture("before");
        // A tap and a fetch of the balance in the middle of the show: neither may hasten the rise
        // or make the price be taken twice.
        Running.Tap(new Vector2(270, 400));
        Player.FetchCurrencyStatus();
        Seconds(0.85f);
        // The two waits of 1 and 0.85 seconds end shortly before the rise, and the next 0.3
        // seconds reach past it, so changing one of them can break either check.
        Check("nothing has risen after 2 s", () => boots.CurrentLevel == 1);
        Seconds(0.3f);
        // 100 - 20 = 80 coins; a second payment would leave 60.
        Check("then it has, and the coins went once", () => boots.CurrentLevel == 2 && Player.getCoins == 80);
        Running.Tap(new Vector2(270, 400));
        Seconds(0.7f);
        Check("early taps do nothing", () => IsOpen(Show) && !IsOpen(Details));
        PicturesInBothShapes("risen");
        TapAndWait("Label_Continue");
        Check("the old level's experience", () => !IsOpen(Show) && Player.CurExp == experience + 4 && boots.CurrentCards == copies - 2);

        GoOnAfterExperience();
        TapCard(Boots);
        TapAndWait(UpgradeKey);
        // The message names the shortfall: with 4 copies needed and 1 held it would ask for 3.
        Expect(Texts.Get("K_NeedCards").Replace("$value", $"{boots.CardsNeededForNextLevel - boots.CurrentCards}"));
        Seconds(3);
        TapAndWait(Details + "Container_Base/Button_Close");

        UpgradeAgainstRefusal();
        SetCoins(5000);
        UpgradeToNewLevel();
    }

    void UpgradeAgainstRefusal()
    {
        Step("the account refuses");
        SetCoins(5000);
        var experience = Player.CurExp;
        TapCard(Other);
        // The coins leave the account behind the game's back.
        PlayfabManager.Instance.ProcessMessage(PlayfabManager.MESSAGE_ADD_COINS, -4990, () => { });
        Tap(Compare + "Button_Compared/Button_Upgrade");
        Seconds(5);
        // The game ends with the 5000 - 4990 = 10 coins that the account really has, and not with
        // the 5000 that it believed in.
        Check("nothing is paid or given", () => !IsOpen(Show)
            && (Card(Other).CurrentLevel, Player.getCoins, Player.CurExp) == (1, 10, experience));
    }

    void UpgradeToNewLevel()
    {
        Step("an upgrade that completes the player's level");
        // Leaves him 1 point short of the next level, so the experience of one upgrade carries him
        // over it: at 30 of 100 this adds 69.
        Player.UpdateExperience(Player.MaxExp - Player.CurExp - 1, "", test: false);
        TapCard(Other);
        // Chosen before the upgrade, which is why the last check finds these boots equipped.
        TapAndWait(Compare + "Button_Compared/Button_Use");
        Tap(Compare + "Button_Compared/Button_Upgrade");
        Seconds(3);
        Tap("Label_Continue");
        Expect("Container_LevelUp");
        GoOnAfterExperience();
        // Kept after the level screen is done with, so the restart has to bring back the finished
        // state.
        var kept = (Player.Level, Player.CurExp, Player.getCoins, Player.Gems);
        Career.Restart(isKilled: true);
        Check("the account agrees", () => (Player.Level, Player.CurExp, Player.getCoins, Player.Gems) == kept
            && Card(Boots).CurrentLevel == 2 && Inventory.EquippedBoots is { ID: Other, CurrentLevel: 2 });
    }

    void GoOnAfterExperience()
    {
        // The level screen is looked for only after this wait. If there is none the method returns
        // quietly, as not each upgrade completes a level.
        Seconds(8);
        if (Navigation.FindOrNone<Widget>("Panel_MainNav/Container_LevelUp") is null) return;
        Picture("new level");
        TapAndWait("Label_Continue");
    }
}
