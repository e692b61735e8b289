using Tests.Economy;
using static Game.Economy.BoxSlotsMNG;

namespace Tests.Visual;

/// <summary>A won box drops into its slot, is unlocked, and opened card by card. Its neighbour is opened for gems.</summary>
class BoxSlotsScene : BoxScene
{
    static BoxSlotsMNG Slots => BoxSlotsMNG.Instance;

    protected virtual void ChooseWindow() { }

    protected override void Steps()
    {
        StartAtHome();
        ChooseWindow();
        Career.WinMatch();
        Career.WinMatch();
        Slots.CheckFirstEmptySlot();
        Career.WinMatch();
        Slots.OnBackToMainNavigation();
        Seconds(0.4f);
        Picture("drop");
        Check("only the drawing waits for the box", () => Slots.SlotStates[2] == SlotState.LOCKED
            && OnHome<Widget>("Container_Boxes/Time_Chest_03/Chest_Empty").Active);
        Seconds(1.5f);

        Tap("Time_Chest_01/Button_Box_Locked");
        Seconds(0.6f);
        Picture("locked");
        Tap("Button_StartUnlock");
        Seconds(0.6f);

        HurrySecondBox();

        Tap("Time_Chest_01/Button_Box_Unlocked");
        Seconds(0.6f);
        Picture("counting down");
        Hours(Slots.UnlockSecondsOf(0) / 3600.0);
        Until("the panel has closed itself", () => BoxPurchaseGUI.InstanceOrNone is null);

        OpenFirstBox();
    }

    void HurrySecondBox()
    {
        Tap("Time_Chest_02/Button_Box_Locked");
        Seconds(0.6f);
        Picture("open now");
        var gemsLeft = Player.Gems - (int)BoxPurchaseGUI.Instance.Find<Label>("Container_Base/Button_Open/Button_On/Label_Price").Number;
        Tap("Panel_BoxBuy/Container_Base/Button_Open");
        Player.FetchCurrencyStatus();
        Seconds(0.6f);
        Check("the price that was shown is taken", () => Player.Gems == gemsLeft && Slots.SlotStates[1] == SlotState.READY);
        Picture("slots");
    }

    void OpenFirstBox()
    {
        BoxBase? opened = null;
        BoxManager.Instance.OnStartOpenCardBoxCallback += box => opened = box;
        var (coins, gems, copies) = (Player.getCoins, Player.Gems, Copies);
        Tap("Time_Chest_01/Button_Box_Open");
        Seconds(0.7f);
        Picture("closed");
        Player.FetchCurrencyStatus();
        var counts = TapThrough("box");
        var cards = opened!.RewardedCards.Count;
        Check("the pile counts down to 0",
            () => counts.Distinct().SequenceEqual(Enumerable.Range(0, cards + 1).Reverse().Select(n => $"{n}")));
        var expected = (coins + opened.RewardedCoins, gems + opened.RewardedGems, copies + opened.RewardedCards.Values.Sum());
        Check("what was shown is the player's, once", () => (Player.getCoins, Player.Gems, Copies) == expected);
        Career.Restart(isKilled: true);
        Check("and after a restart", () => (Player.getCoins, Player.Gems, Copies) == expected && Slots.SlotStates[0] == SlotState.EMPTY);
    }
}
