namespace Game.App.Saves;

/// <summary>Luxury, cards, the day's purchases, and the timers of drinks and boxes.</summary>
// These names are the save format: careers of old versions are read by them.
static class EconomyRecords
{
    /// <summary>The keys of an item end with its place in the list.</summary>
    public static SaveNode WriteLuxury(LujoMNG luxury) => SaveNode.List(luxury.getLuxuryItems().Values.Select((item, place) =>
    {
        var node = new SaveNode { [$"Name{place}"] = item.Name, [$"durRest{place}"] = item.DurRest };
        if (luxury.GetOwnedLuxury().Contains(item)) node["Owned"] = "true";
        return node;
    }));

    /// <summary>What the shop no longer sells is skipped.</summary>
    public static void ReadLuxury(SaveNode list)
    {
        var catalogue = ShopMNG.Instance.GetLuxury();
        foreach (var (place, node) in list.Index())
        {
            if (!catalogue.TryGetValue(node[$"Name{place}"].Text, out var item)) continue;
            item.DurRest = node[$"durRest{place}"].Int;
            if (item.DurRest > 0 || node.Has("Owned")) LujoMNG.Instance.AddOwnedLuxury(item, notify: false);
        }
        LujoMNG.Instance.setLujosDictionary(catalogue);
    }

    public static SaveNode WriteEnergyBuff() => new()
    {
        ["EnergyEffectEnd"] = DrinksManager.Instance.EnergyBuffEnd,
        ["LastTimeChecked"] = DrinksManager.Instance.LastTimeChecked,
        ["NextEnergyPurchase"] = DrinksManager.Instance.NextEnergyPurchase,
    };

    public static void ReadEnergyBuff(SaveNode node)
    {
        var drinks = DrinksManager.Instance;
        if (node.Has("EnergyEffectEnd")) drinks.EnergyBuffEnd = node["EnergyEffectEnd"].Date;
        if (node.Has("LastTimeChecked")) drinks.LastTimeChecked = node["LastTimeChecked"].Date;
        if (node.Has("NextEnergyPurchase")) drinks.NextEnergyPurchase = node["NextEnergyPurchase"].Date;
    }

    public static SaveNode WriteEnergyRecovery(string time) => new() { ["Time"] = time };

    public static string ReadEnergyRecovery(SaveNode node) => node["Time"].Text;

    /// <param name="timers">The free box's, then the goals box's.</param>
    public static SaveNode WriteRewardTimers(string[] timers) => new() { ["Quick"] = timers[0], ["Slow"] = timers[1] };

    public static string[] ReadRewardTimers(SaveNode node) => [node["Quick"].Text, node["Slow"].Text];

    public static SaveNode WriteInventory()
    {
        var (inventory, equipment) = (InventoryManager.Instance, new SaveNode());
        foreach (var slot in Enum.GetValues<CardTypes>()) equipment[$"Equipped{slot}"] = inventory.Equipped(slot)?.ID ?? "";
        return new()
        {
            ["PlayerEquipment"] = equipment,
            ["PlayerCards"] = SaveNode.List(inventory.PlayerCards.Values.Select(card => new SaveNode
            {
                ["CardID"] = card.ID,
                ["CardLevel"] = card.CurrentLevel,
                ["CardsAmount"] = card.CurrentCards,
                ["Seen"] = card.Seen,
            })),
        };
    }

    public static void ReadInventory(SaveNode node)
    {
        var inventory = InventoryManager.Instance;
        foreach (var entry in node["PlayerCards"])
        {
            var card = CardOf(entry);
            card.Seen = entry["Seen"].Bool;
            card.SetProgress(entry["CardLevel"].Int, entry["CardsAmount"].Int);
            inventory.PlayerCards.Add(card.ID, card);
        }
        foreach (var slot in Enum.GetValues<CardTypes>())
        {
            var equipped = node["PlayerEquipment"][$"Equipped{slot}"].Text;
            inventory.EquipCard(equipped, notify: true, save: false, syncWithPlayfab: true, onSuccess: null);
        }
        inventory.SaveData();
    }

    static CardBase CardOf(SaveNode entry) =>
        CardsManager.Instance.GetCardByID(entry["CardID"].Text) ?? throw new FormatException($"there is no card {entry["CardID"]}");

    public static SaveNode WriteDailyPurchases(Dictionary<string, int> purchases) => new()
    {
        ["LastPurchaseDate"] = ShopMNG.Instance.LastTimeChecked,
        ["BuyableCards"] = SaveNode.List(ShopMNG.Instance.GetComprableCards().Keys.Select(card => new SaveNode { ["CardID"] = card })),
        ["PurchasedProducts"] = SaveNode.List(purchases.Select(bought => new SaveNode
        {
            ["ItemID"] = bought.Key,
            ["PurchaseCount"] = bought.Value,
        })),
    };

    public static void ReadDailyPurchases(SaveNode node)
    {
        var shop = ShopMNG.Instance;
        shop.LastTimeChecked = node["LastPurchaseDate"].Date;
        shop.UpdateBuyableCards(node["BuyableCards"].Select(CardOf).ToDictionary(card => card.ID));
        var purchases = new Dictionary<string, int>();
        foreach (var bought in node["PurchasedProducts"])
        {
            if (!shop.GetAllComprables().TryGetValue(bought["ItemID"].Text, out var item)) continue;
            item.CurrentPurchases = bought["PurchaseCount"].Int;
            purchases.Add(bought["ItemID"].Text, item.CurrentPurchases);
        }
        shop.SetPurchasedProducts(purchases);
    }
}
