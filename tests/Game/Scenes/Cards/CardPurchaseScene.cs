/*
 * Buys a common card of the day through its purchase panel, first a single copy for coins and then
 * the rest for coins and gems. Steps sets the balances beforehand, because the later checks are
 * sums on them. Prices are read off the panel's keys, and a restart 25 hours later shows what is
 * kept and what begins anew.
 */
namespace Tests.Visual;

/// <summary>A card of the day is bought: one copy, then all that are left.</summary>
sealed class CardPurchaseScene : TrainingPageScene
{
    const string Panel = "Panel_CardBuy/", One = Panel + "Container_Base/Button_BuyOneCard",
        Pack = Panel + "Container_Base/Button_BuyCards";

    /// <summary>
    /// Reads the number that the player sees, so the checks cover the panel and not just the card's
    /// data.
    /// </summary>
    static double PriceOf(string key) => Root.Find<Label>($"{key}/Button_On/Label_Price").Number;

    static string OfferOf(string key) => Root.Find<Label>($"{key}/Button_On/Label_BuyNumCards").Text;

    protected override void Steps()
    {
        StartAtHome();
        SetCoins(50_000);
        Career.Give(gems: 100);
        var card = ShopMNG.Instance.GetComprableCards().Values.First(daily => daily.CardRarity == CardRarity.Common);
        var (copies, gems) = (card.CurrentCards, Player.Gems);
        CardPurchaseGUI.Open().SetConfig(card);
        Seconds(0.6f);
        Check("the keys say how many", () => (OfferOf(One), OfferOf(Pack)) == ("Buy 1 card", "Buy 100 cards"));
        Expect($"{Panel}Container_Data_{card.CardType}/Table_Skills");
        PicturesInBothShapes("panel");
        // The sum fits a price that rises by 10 with each copy: 10 + 20 + ... + 1000 = 10 * 5050 =
        // 50,500.
        Check("100 copies cost 50,500", () => (PriceOf(One), PriceOf(Pack)) == (10, 50_500));
        TapAndWait(One);
        // The first copy took its 10 off the pack as well: 50,500 - 10 = 50,490, and 50,000 - 10 =
        // 49,990 coins are left.
        Check("the next costs more", () => (PriceOf(One), PriceOf(Pack), Player.getCoins) == (20, 50_490, 49_990));
        Seconds(0.5f);

        TapAndWait(Pack);
        TapAndWait("Button_Buy_Gems");
        var count = Root.Find(Panel + "Container_Card").Children[0].Find<Label>("Progress_Bar_Upgrade/Label_Cards_Current");
        // Must be read while the label is still counting, strictly between the single copy and the
        // full hundred; a longer wait before it would miss that.
        Check("the copies are being counted", () => int.Parse(count.Text) > copies + 1 && int.Parse(count.Text) < copies + 100);
        Seconds(1.5f);
        // The pack costs 50,490 against 49,990 coins, so 500 are missing and the coins go down to
        // 0.
        Check("500 coins cost 30 gems", () => (count.Text, Player.getCoins, Player.Gems) == ($"{copies + 100}", 0, gems - 30));
        Picture("sold out");
        TapAndWait(One);
        Check("no more today", () => card.CurrentCards == copies + 100);

        Career.Restart(hours: 25);
        Check("the next day the price is back", () => Card(card.ID) is { Price: 10 } kept && kept.CurrentCards == copies + 100
            && (Player.getCoins, Player.Gems) == (0, gems - 30));
    }
}
