namespace Tests.Visual;

/// <summary>The tiles that no shelf lists yet: luxury as a row, and the pack of a level.</summary>
sealed class SpareTilesScene : ShopScene
{
    protected override void Steps()
    {
        StartAtHome();
        Career.Give(coins: 20000);
        OpenShop();
        var table = OnPage<Widget>("Container_Shop_Tabs/ScrollView/Table_Resources");
        table.Clear();
        var row = table.Add("Container_Luxury");
        row.Get<ShopLuxuryConfigurer>().SetConfig(row, "Bungalow", Shop);
        var pack = new ComprableOfferPack("Pack", level: 3, 0, 1, extraValue: 5, coinsAmount: 0, gemsAmount: 40, hasBox: true,
            Stock.GetComprableBoxes().Values.First(), []) { ExpirationDate = Clock.Now.AddSeconds(3725.9) };
        table.Add<ShopOfferConfigurer>("Shop_Offer_Level").SetConfig(pack, Shop);
        Seconds(0.5f);
        Picture("tiles");
        Check("the pack has gems and its time", () => IsShown("01:02:05") && IsShown("Container_Add_01") && !IsShown("Container_Add_02"));
        TapAndWait("Bungalow/Button_Buy");
        Check("the row sells", () => LuxuryPanelGUI.OwnedLuxury(Stock.GetLuxury()["Bungalow"]));
        Hours(2);
        Expect("Table_Shop_Card");

        Step("the cards of a shop without a connection");
        var card = Stock.GetComprableCards().Values.First();
        table.All<ShopCardBoxConfigurer>().First().SetCardConfig(card, Shop, enabled: false);
        TapAndWait("Card/Button_Buy");
        Check("a disabled tile opens nothing", () => IsShown("--") && CardPurchaseGUI.InstanceOrNone is null);
        Picture("disabled card");
    }
}
