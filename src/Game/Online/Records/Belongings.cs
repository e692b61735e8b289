/*
 * Describes what the server keeps for a profile and what its catalogue offers, with the messages
 * that read it. Each Take first checks that the answer is an object or an array, then builds the
 * records, and lists keep the order of the answer.
 */
namespace Game.Online.Records;

/// <summary>The money that the game server keeps for a profile. It is not the player's own purse.</summary>
public sealed record Currency(int Coins, int Gems, int PurchasedCoins, int PurchasedGems);

public sealed record ItemCategory(string? Id, string? Name);

/// <summary>A thing of the game server's catalogue, not of the shop.</summary>
public sealed record Item(ItemCategory Category, string? Id, string? Name, int Quantity)
{
    /// <summary>
    /// An item carries its category flat, under categoryid and category, while the list of
    /// categories uses id and name for the same two values.
    /// </summary>
    public static Item Of(Fields json) => new(
        new(json["categoryid"].TextOrNone, json["category"].TextOrNone), json["id"].TextOrNone, json["name"].TextOrNone,
        json["quantity"].Whole);
}

public sealed class CurrencyAPIMessage : KamunoAPIBaseMessage
{
    public Currency Currency { get; private set; } = null!;

    /// <summary>
    /// All four amounts are ints passed by position, so a swapped pair would still compile.
    /// </summary>
    protected override void Take(Fields answer) => Currency =
        new(answer.MustBeObject()["coins"].Whole, answer["gems"].Whole, answer["purchasedcoins"].Whole, answer["purchasedgems"].Whole);
}

public sealed class ItemsAPIDataMessage : KamunoAPIBaseMessage
{
    public List<Item> Items { get; private set; } = [];

    protected override void Take(Fields answer) => Items = [.. answer.MustBeArray().Items.Select(Item.Of)];
}

public sealed class ItemCategoriesAPIDataMessage : KamunoAPIBaseMessage
{
    public List<ItemCategory> ItemCategories { get; private set; } = [];

    protected override void Take(Fields answer) =>
        ItemCategories = [.. answer.MustBeArray().Items.Select(item => new ItemCategory(item["id"].TextOrNone, item["name"].TextOrNone))];
}
