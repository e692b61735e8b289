/*
 * Buys the highest-priced box through the purchase panel, where the first tap on the buy key ends
 * in a popup and the second, after the gems are topped up, goes through. The balance and the
 * equipped cards are then compared with what the box itself lists.
 */
namespace Tests.Visual;

/// <summary>The largest box of the shop is bought, and fills the summary.</summary>
sealed class LargeBoxScene : BoxScene
{
    protected override void Steps()
    {
        StartAtHome();
        Career.RaiseToLevel(18);
        Seconds(3);
        var box = ShopMNG.Instance.GetComprableBoxes().Values.MaxBy(box => box.Price)!;
        BoxPurchaseGUI.Open().SetConfig(box, fromBoxSlot: false, BoxSlotsMNG.SlotState.UNLOCKED, BoxSlotsMNG.NoSlot, false);
        Seconds(0.6f);
        Picture("for sale");
        Tap("Panel_BoxBuy/Container_Base/Button_Buy");
        Seconds(0.8f);
        Tap(Texts.Get("K_Ok"));
        // Brings the balance to exactly the price, so that after paying, what is left must equal
        // the gems out of the box.
        Career.Give(gems: box.Price - Player.Gems);
        Seconds(0.6f);
        Tap("Panel_BoxBuy/Container_Base/Button_Buy");
        Seconds(2);
        TapThrough("box");
        Check("the price is paid", () => Player.Gems == box.RewardedGems);
        // With two trainers in the box the second is expected in the slot; boots are left out,
        // since a pair is already worn and stays.
        Check("the last card of its kind fills each empty slot", () => box.RewardedCards.Keys
            .Where(card => card.CardType != CardTypes.Boots).GroupBy(card => card.CardType)
            .All(kind => Inventory.Equipped(kind.Key) == kind.Last()));
        Check("the boots stay on", () => Inventory.EquippedBootsID == "Boots_Common_01");
    }
}
