/*
 * Buys from the resources, coins and energy shelves in one visit, checking the money and the tiles
 * after each purchase. The steps share one account and one open page: BuyACard makes the first
 * purchase, LetTheDayEnd replaces the cards, RiseALevel changes the boxes, and the later steps
 * work on the shelves as these leave them. The closing restart compares the sum of it all with the
 * account.
 */
namespace Tests.Visual;

/// <summary>The three shelves of the shop's page on a Saturday, and something bought from each.</summary>
sealed class ShopPageScene : ShopScene
{
    /// <summary>
    /// Found again at each use, because the page is rebuilt by a restart.
    /// </summary>
    static Scroll Shelf => OnPage<Scroll>("Container_Shop_Tabs/ScrollView");

    protected override void Steps()
    {
        StartAtHome();
        // Goes to a Saturday at least a week ahead. On a Wednesday, day 3, it is 7 + 6 - 3 = 10
        // days; on a Saturday it is 7.
        Career.Restart(hours: 24 * (7 + DayOfWeek.Saturday - Clock.Service.DayOfWeek));
        Career.Give(coins: 3000, gems: 1000);
        OpenShop();
        Check("the first visit shows the resources", () => Shop.currentShopTabSelected == ShopGUI.ShopTab.RESOURCES);
        Pictures("resources");
        BuyACard();
        LetTheDayEnd();
        RiseALevel();
        BuyAnOffer();
        BuyCoins();
        BuyEnergy();
        BuyADrink();
        Drag();
        RestartWithSameMoney();
    }

    void BuyACard()
    {
        var card = Stock.GetComprableCards().Values.First();
        // Kept as a number, because the card's own Price doubles with the purchase and the check
        // needs both.
        var price = card.Price;
        TapAndWait("Card/Button_Buy");
        TapAndWait("Button_BuyOneCard");
        TapAndWait("Container_Base/Button_Close");
        Check("the tile shows the next copy's price", () => card.Price == 2 * price && Shelf.All<ShopCardBoxConfigurer>().First()
            .Find<Label>("Card/Button_Buy/Button_On/Label_Price").Number == card.Price);
        TapAndWait("Box/Button_Buy");
        Expect("Panel_BoxBuy");
        TapAndWait("Container_Base/Button_Close");
    }

    void LetTheDayEnd()
    {
        // The panel of an old card is left open on purpose, to see that the change of cards closes
        // it.
        TapAndWait("Card/Button_Buy");
        // Three seconds of delay keep the state between old and new cards on screen long enough
        // for both labels to be seen.
        Career.Faults.Delay = 3;
        // The extra 0.001 hours are 3.6 seconds, which puts the clock just past the change.
        Hours(Stock.SecondsToNewCards / 3600.0 + 0.001);
        Expect("Container_NewCardsReady");
        Expect("Label_NewCardTime");
        Career.Faults.Delay = 0;
        Career.Settle();
        Check("the old card's panel has closed", () => CardPurchaseGUI.InstanceOrNone is null);
        Check("the new cards are listed", () => Stock.GetComprableCards().Values.All(card => IsShown(card.DisplayName)));
    }

    void RiseALevel()
    {
        Career.RaiseToLevel(2);
        Check("the boxes are those of the new level", () => Shelf.All<ShopCardBoxConfigurer>().Last()
            .Find<Label>("Box/Label_Level").Text == CardWords.LevelText(2));
    }

    void BuyAnOffer()
    {
        Wheel("Box/Button_Buy", 8);
        Pictures("offers");
        var tile = Shelf.All<OfferGUI>().Single(offer => offer.OfferData.ID == "newcomer").Get<Widget>();
        // The offer is found by its ID and then given a name of its own, so that the tap's path
        // means this tile and no other offer.
        tile.Name = "Newcomer";
        Shelf.GoTo(tile);
        Seconds(1);
        Tap("Newcomer/Button_Buy");
        Expect(Texts.Get("K_Offer_Ended"));
        Seconds(1);
    }

    void BuyCoins()
    {
        TapAndWait("Tab_Coins");
        Pictures("coins");
        Wheel("30Coins", 4);
        // Taken after the wheel has turned, so that place is the scrolled position. Being above 0,
        // it shows that the purchase did not send the shelf back to its top.
        var (before, place, pack) = (Money, Shelf.Offset, Stock.GetCoins()["500Coins"]);
        Tap("500Coins/Button_Buy");
        Seconds(0.2f);
        Picture("bought");
        Check("it is paid", () => Money == (before.Coins + pack.Amount, before.Gems - pack.Price));
        Check("its tile flashes where it was", () => IsShown("500Coins/Item_Tween") && Shelf.Offset == place && place > 0);
        // The refresh fills the tiles again, and the flash must not come back with them.
        Shop.ForceFullRefresh();
        Check("it flashes once", () => !IsShown("500Coins/Item_Tween"));
        Seconds(1);
    }

    void BuyEnergy()
    {
        SetEnergy(2);
        TapAndWait("Tab_Energy");
        Pictures("energy");
        var coins = Player.getCoins;
        // The tile is configured a second time. Were its key to act twice, 200 coins would go
        // instead of 100.
        Shelf.All<ShopEnergyConfigurer>().First().SetConfig("EnergyOne", Shop);
        Tap("Energy_One/Item_On/Button_Buy");
        Expect("Energy_One/Item_Tween");
        Seconds(0.6f);
        Check("a tile filled twice buys once", () => Player.getEnergyPieces() == 6 && Player.getCoins == coins - 100);
    }

    void BuyADrink()
    {
        var gems = Player.getGems;
        TapAndWait("Relations/Item_On/Button_Buy");
        Check("the drink is paid", () => Player.getGems == gems - Stock.GetEnergyItems()["DrinkSocial"].Price);
        var popup = Hub.Object.All<SocialRelationsPopupController>().Single().Object;
        // The first visible plus is tapped by its full path, since the popup has several parts and
        // hidden buttons may bear the same name.
        Running.Tap(popup.All<Button>().First(button => button is { Name: "Button_Add", IsShown: true }).Path);
        Until("its point is given", () => DrinksManager.Instance.UnspentSocialPoints == 0);
        Seconds(2);
        // The popup may have closed by itself once the point was given, so the button is tapped if
        // it is still there.
        if (popup.Exists()) TapAndWait("Button_Continue");
    }

    void Drag()
    {
        TapAndWait("Tab_Coins");
        // Both swipes are slanted: this one goes 40 sideways and 300 up, the next 420 sideways and
        // 60 up. The larger part has to decide whether the shelf scrolls or the page turns.
        Running.Swipe(new(270, 700), new(230, 400));
        Seconds(1);
        Check("a drag upwards scrolls", () => Shelf.Offset > 0 && Navigation.currentSelectedContainer == MainNavContainer.SHOP);
        Running.Swipe(new(480, 500), new(60, 440));
        Seconds(1);
        Check("a drag sideways turns the page", () => Navigation.currentSelectedContainer == MainNavContainer.TRAINING);
    }
}
