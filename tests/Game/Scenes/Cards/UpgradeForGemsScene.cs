/*
 * Brings a pair of boots to one level below the highest and pays the coins missing for the last
 * upgrade with gems, first with too few and then with enough. IsPaid describes the state after
 * that and is checked again after a restart and from the deck. UpgradeBeforeMatch therefore has to
 * come last: it opens the finished boots before a match, and then gives coins for raising a
 * trainer there.
 */
using Tests.Economy;

namespace Tests.Visual;

/// <summary>The last level of a card costs more coins than the player has, and at first more gems too.</summary>
sealed class UpgradeForGemsScene : TrainingPageScene
{
    const string Boots = "Boots_Common_01", UpgradeKey = Details + "Container_Base/Button_Upgrade";
    const string Trainer = "Trainer_Common_01", TrainerInDeck = "Container_Match_Deck/Container_Card_Trainer/PrefabTrainerCommon";

    protected override void Steps()
    {
        StartOnPage();
        // The sum over the levels gives the copies for the whole way up at once.
        var boots = Career.GiveCards(Boots, Card(Boots).UpgradeRequiredCards.Sum());
        // Covers each upgrade but the last and leaves 600 over: with costs of 100, 300 and 1500 it
        // would be 600 + 400 = 1000.
        SetCoins(600 + boots.UpgradeCost.SkipLast(1).Sum());
        // Here level is the one that a call reaches. With a highest level of 10 it runs from 2 to
        // 9, so the last upgrade is left for the panel.
        for (var level = 2; level < boots.MaxLevel; level++)
            Career.Call("UpgradeCard", new { itemId = Boots, Tutorial = false, WithGems = false });
        // The upgrades were made by calls to the account, so the game starts again before its
        // figures are checked.
        Career.Restart();
        TapAndWait("Container_Resp/Button_Training");
        Check("600 coins against a price of 1500",
            () => (Player.getCoins, Card(Boots).CoinsNeededForNextLevel, Player.Gems) == (600, 1500, 50));

        TapCard(Boots);
        TapAndWait(UpgradeKey);
        // 1500 - 600 = 900 coins are missing; they cost 54 gems, 4 more than the 50 he has.
        Expect("54");
        Picture("missing coins");
        TapAndWait("Button_Buy_Gems");
        PicturesInBothShapes("too few gems");
        TapAndWait("OK");
        Check("too few gems take nothing, and he stays at his card", () => IsOpen(Details) && (Player.getCoins, Player.Gems) == (600, 50));

        // 50 + 10 - 54 leaves the 6 gems that IsPaid expects.
        Career.Give(gems: 10);
        TapAndWait(UpgradeKey);
        TapAndWait("Button_Buy_Gems");
        Seconds(4);
        PicturesInBothShapes("highest level");
        Until("it closes by itself", () => !IsOpen("Panel_CardUpgrade"));
        Check("no coins are left", IsPaid);
        Career.Restart(isKilled: true);
        Check("the account agrees", IsPaid);

        UpgradeBeforeMatch();
    }

    void UpgradeBeforeMatch()
    {
        Step("the deck before a match");
        // Equipped now, so that the trainer is in the deck when it is opened, with copies for the
        // upgrade further down.
        Inventory.AutoEquipCard(Career.GiveCards(Trainer, 2).ID);
        GoToTable();
        TapAndWait("Container_Pre_Clasification/Button_Continue");
        TapAndWait("Button_Boots");
        PicturesInBothShapes("deck before a match");
        TapAndWait("Container_Match_Deck/Container_Card_Boots/PrefabBootsCommon/Button_Item");
        TapAndWait(UpgradeKey);
        // A tap on the upgrade key at the highest level must leave the details open, bring up no
        // popup and take nothing.
        Check("there is no higher level", () => IsOpen(Details) && !ZVPopUpMNG.Instance.ThereIsAnActivePopup && IsPaid());
        Picture("details at the highest level");
        TapAndWait(Details + "Container_Base/Button_Close");

        // Gives exactly the price of the trainer's next level, and only after the last use of
        // IsPaid, which wants 0 coins.
        SetCoins(Card(Trainer).CoinsNeededForNextLevel);
        TapAndWait(TrainerInDeck);
        Tap(UpgradeKey);
        Tap("Label_Continue");
        Seconds(2);
        Check("the deck shows the new level", () => !IsOpen("Panel_CardUpgrade") && Card(Trainer).CurrentLevel == 2
            && Sight.PlaceOf(TrainerInDeck) is not null && Sight.PlaceOf(CardWords.LevelText(2)) is not null);
        Picture("deck after an upgrade");
        // Opens the trainer once more, to show that the deck still takes taps after the upgrade
        // panel has closed over it.
        TapAndWait(TrainerInDeck);
        Check("and its cards still open", () => IsOpen(Details));
    }

    static bool IsPaid() => (Card(Boots).CurrentLevel, Player.getCoins, Player.Gems) == (10, 0, 6);
}
