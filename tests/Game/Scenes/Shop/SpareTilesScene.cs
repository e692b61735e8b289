/*
 * Puts tiles and components that the shop does not show into its open page and uses them there.
 * The resources table is emptied for the first tiles, and it is the clock that brings the usual
 * cards back: the pack runs out and the shelf is filled again. The steps for cards, filters and
 * centring need that restored page, and the last one leaves the shop for the training page.
 */
namespace Tests.Visual;

/// <summary>What the shop has and does not show yet: luxury as a row, the pack of a level, disabled cards, filters, centring.</summary>
sealed class SpareTilesScene : ShopScene
{
    protected override void Steps()
    {
        StartAtHome();
        Career.Give(coins: 20000);
        OpenShop();
        var table = OnPage<Widget>("Container_Shop_Tabs/ScrollView/Table_Resources");
        // Cleared so that the two spare tiles are alone in the table and the paths and texts below
        // mean them.
        table.Clear();
        var row = table.Add("Container_Luxury");
        row.Get<ShopLuxuryConfigurer>().SetConfig(row, "Bungalow", Shop);
        // The time left is 1 hour, 2 minutes and 5.9 seconds, shown as 01:02:05. With 40 gems and
        // no coins, one of the two extra containers is shown and the other stays hidden.
        var pack = new ComprableOfferPack("Pack", level: 3, 0, 1, extraValue: 5, coinsAmount: 0, gemsAmount: 40, hasBox: true,
            Stock.GetComprableBoxes().Values.First(), []) { ExpirationDate = Clock.Now.AddSeconds(3725.9) };
        table.Add<ShopOfferConfigurer>("Shop_Offer_Level").SetConfig(pack, Shop);
        Seconds(0.5f);
        Picture("tiles");
        Check("the pack has gems and its time", () => IsShown("01:02:05") && IsShown("Container_Add_01") && !IsShown("Container_Add_02"));
        TapAndWait("Bungalow/Button_Buy");
        Check("the row sells", () => LuxuryPanelGUI.OwnedLuxury(Stock.GetLuxury()["Bungalow"]));
        // Two hours are more than the pack's time, so it expires and the table of cards must
        // appear again.
        Hours(2);
        Expect("Table_Shop_Card");

        Step("the cards of a shop without a connection");
        var card = Stock.GetComprableCards().Values.First();
        // A tile that already works is configured again as disabled, so its key must lose what it
        // did before.
        table.All<ShopCardBoxConfigurer>().First().SetCardConfig(card, Shop, enabled: false);
        TapAndWait("Card/Button_Buy");
        Check("a disabled tile opens nothing", () => IsShown("--") && CardPurchaseGUI.InstanceOrNone is null);
        Picture("disabled card");

        UseTheFilters();
        CentreOnAPack();
        UseTheKeysUnderACard();
    }

    void UseTheFilters()
    {
        // The panel is switched on for this step and off again after it, so that the next one
        // finds the page as usual.
        OnPage<Widget>("Container_Shop_Tabs/Panel_Filter").Active = true;
        TapAndWait("Tab_Objects");
        // The second tap has to put out the filter that the first one lit, which is why Objects is
        // expected to be off.
        TapAndWait("Tab_Vehicles");
        Check("one filter is lit", () => IsShown("Vehicles_On") && IsShown("Objects_Off") && IsShown("Properties_Off"));
        OnPage<Widget>("Container_Shop_Tabs/Panel_Filter").Active = false;
    }

    void CentreOnAPack()
    {
        TapAndWait("Tab_Coins");
        var shelf = OnPage<Scroll>("Container_Shop_Tabs/ScrollView");
        var packs = shelf.Find<Widget>("Table_Coins/Container_Table_Coins");
        var centring = packs.Add(new ShopUICenterOnChild { enableOnEnable = true });
        var middleRow = packs.Parts.ElementAt(4);
        // The component is added and called by hand on the fifth part of the table. A second
        // later, its middle may differ from the shelf's by less than 2.
        centring.CenterOn(middleRow);
        Seconds(1);
        Check("the pack is in the middle", () => Math.Abs(middleRow.Position.Y - shelf.Position.Y) < 2);
    }

    void UseTheKeysUnderACard()
    {
        TapAndWait("Container_Resp/Button_Training");
        // The keys are set up by a direct call on the first card that belongs to the training tab.
        // First throws if there is none, so the inventory must hold such a card.
        Hub.InventoryGUI.Object.All<InventoryCardConfigurer>().First(card => card.IsOfTrainingTab).ConfigInfoButtons();
        Seconds(0.3f);
        Picture("keys under a card");
        TapAndWait("Container_Info/Button_InfoUpgrade");
        Expect("Panel_CardDetails");
    }
}
