/*
 * Builds the contents of the energy, resources and coins tabs. ShopGUI.Populate clears the tables
 * and then calls the method for the chosen tab, so each fill makes new tiles from the current
 * stock. Between fills only hasShownResources is kept, which limits the gradual appearance of
 * tiles to the first fill of the resources.
 */
namespace Game.Ui.Economy;

/// <summary>Puts headlines and tiles (layouts/shop/shop-tiles.xml) into the empty table of a tab.</summary>
sealed class ShopShelves(ShopGUI shop)
{
    const string CardOrBox = "Container_Shop_Base_CardBox";

    static readonly string[] drinks = ["DrinkSkill", "DrinkSocial", "DrinkLightning"];

    bool hasShownResources;

    static ShopMNG Stock => ShopMNG.Instance;

    public void PopulateEnergyTab(Widget table, bool connected)
    {
        var refills = ShopEnergyConfigurer.AddAll(table.Add("Container_Energy_Shop_Table"), shop);
        var video = ShopEnergyVideoConfigurer.AddTo(table);
        if (!connected)
        {
            refills[0].DisableButton();
            video.DisableButton();
        }
        var bar = table.Add("Container_SkillsRelations_Shop_Table");
        foreach (var drink in drinks) bar.Add<ShopSkillDrinkConfigurer>("Container_SkillsRelations_Shop").SetConfig(drink, shop);
    }

    public void PopulateResourcesTab(Widget table, bool connected)
    {
        var countdown = table.Add<NewCardsCountdown>("Container_Header_Shop_Card");
        // When the new cards have come, the countdown calls UpdateResourceTab, which fills this
        // shelf again with a new countdown.
        if (connected) countdown.StartNewCardsTimer(shop.UpdateResourceTab);
        var cards = table.Add("Table_Shop_Card");
        foreach (var card in Stock.GetComprableCards().Values)
            cards.Add<ShopCardBoxConfigurer>(CardOrBox).SetCardConfig(card, shop, connected);

        table.Add("Container_Header_Shop_Box");
        var boxes = table.Add("Table_Shop_Box");
        // The level must match exactly: at level 4, a box of level 3 or 5 is left out.
        foreach (var box in Stock.GetComprableBoxes().Values.Where(box => box.Level == PlayerMNG.Instance.getLevel()))
            boxes.Add<ShopCardBoxConfigurer>(CardOrBox).SetBoxConfig(box, shop);
        // Later fills, such as the one after a purchase, show their tiles at once, so a refresh
        // does not blank the shelf.
        if (!hasShownResources) shop.Run(ShowOneByOne([.. cards.All<ShopCardBoxConfigurer>(), .. boxes.All<ShopCardBoxConfigurer>()]));
        hasShownResources = true;
    }

    /// <summary>A picture is unpacked when it is first painted. Those of all tiles in one frame would stop the page.</summary>
    static IEnumerator<Wait> ShowOneByOne(List<ShopCardBoxConfigurer> tiles)
    {
        foreach (var tile in tiles) tile.Get<Widget>().Alpha = 0;
        yield return Wait.NextFrame;
        foreach (var tile in tiles)
        {
            yield return Wait.NextFrame;
            // A refill can clear the table while this still runs, so a tile may be gone by its
            // turn.
            tile.OrNone()?.Get<Widget>().Alpha = 1;
        }
    }

    public void PopulateCurrencyTab(Widget table)
    {
        table.Add("Container_Header_Coins");
        var packs = table.Add("Container_Table_Coins");
        foreach (var pack in Stock.GetCoins().Values.OrderBy(pack => pack.Amount))
        {
            var tile = packs.Add("Container_Coins");
            // Has to come before the next line, because it adds the ShopResourceData that is
            // fetched there. It looks the pack up again by Name, which must therefore be the
            // pack's key in GetCoins.
            shop.SetCoinsGUIProperties(tile, pack.Name);
            shop.ShowTweenIfNeeded(pack.Name, tile.Get<ShopResourceData>());
        }
    }
}
