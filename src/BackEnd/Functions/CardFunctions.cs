namespace BackEnd;

/// <summary>The player's cards: what he owns, plays with and raises.</summary>
sealed class CardFunctions : AccountFunctions
{
    const string CatalogVersion = "1";

    Collection Collection => Account.Collection;

    public object GetPlayerInventory() => new { InventoryResult = Cards().Concat(EnergyItems()).Concat(Luxury()).Concat(Looks()) };

    IEnumerable<object> Cards() =>
        Collection.Cards
            .Select(card => Item(card.Key, CardDatabase.Card(card.Key).Class, card.Value.Copies, card.Value.Level, card.Value.Seen));

    /// <summary>Energy items are used up when they are bought. They are listed only so that the game learns how often that was.</summary>
    IEnumerable<object> EnergyItems() => Catalog.EnergyItems.Select(product => Item(product.ItemId, product.ItemClass));
    IEnumerable<object> Luxury() => Account.Luxury.Select(name => Item(name, "Luxury"));
    IEnumerable<object> Looks() => Account.Looks.Select(name => Item(name, "Look"));

    object Item(string id, string itemClass, int amount = 0, int level = 0, bool seen = false) => new
    {
        ItemId = id,
        ItemInstanceId = $"{Account.Id}-{id}",
        ItemClass = itemClass,
        CatalogVersion,
        CustomData = new { PurchaseCounter = Account.Shop.PurchasesOf(id), Amount = amount, Level = level, Seen = seen }
    };

    /// <param name="WithGems">The player pays the coins that he lacks with gems.</param>
    public object UpgradeCard(string itemId, bool Tutorial, bool WithGems)
    {
        var card = CardDatabase.Card(itemId);
        var owned = Collection.Owned(itemId);
        if (owned.Level >= card.MaxLevel) throw Refusal.NotAllowed($"{itemId} is at its highest level");
        var copies = card.Copies[owned.Level - 1];
        var coins = card.Coins[owned.Level - 1];
        if (owned.Copies < copies)
            throw Refusal.NotAllowed($"{itemId} needs {copies} copies for its next level, and {owned.Copies} are there");
        Account.Wallet.PayCoins(coins, WithGems);
        owned.Copies -= copies;
        var career = Account.Career;
        // In the tutorial an upgrade always completes a level.
        Collection.OwedExperience.Add(Tutorial ? Career.ExperienceOf(career.Level) - career.Experience : card.Experience[owned.Level - 1]);
        owned.Level++;
        return Done;
    }

    /// <summary>The game ended between an upgrade and the panel that claims its experience.</summary>
    /// <returns>As its result, how many such upgrades there were.</returns>
    public object GrantOwedExperience()
    {
        var owed = Collection.OwedExperience;
        Collection.OwedExperience = [];
        foreach (var experience in owed) Account.Career.Gain(experience);
        return new { Result = owed.Count };
    }

    public object SetCardSeen(string ItemId)
    {
        Collection.Owned(ItemId).Seen = true;
        return Done;
    }

    public object EquipCard(string itemId, string cardType)
    {
        Collection.Owned(itemId);
        if (CardDatabase.Card(itemId).Type != cardType) throw Refusal.WrongArguments($"{itemId} is no {cardType}");
        Collection.Equipped[cardType] = itemId;
        return Done;
    }

    public object ConsumeCardsFromChest(string ItemId, string ItemClass)
    {
        if (CardDatabase.Card(ItemId).Rarity + "Items" != ItemClass) throw Refusal.WrongArguments($"{ItemId} is not among the {ItemClass}");
        Collection.Take(ItemId);
        return new { Result = 200, Contents = new { BoxId = "" } };
    }
}
