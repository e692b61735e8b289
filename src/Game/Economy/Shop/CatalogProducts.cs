using System.Globalization;

namespace Game.Economy;

/// <summary>Makes the shop's items of the entries of the account's catalogue.</summary>
static class CatalogProducts
{
    const int UsualLimit = 999;

    /// <summary>Null for what the shop does not sell from the catalogue.</summary>
    public static Comprable? From(CatalogItem item, ShopDataContent looks) => item.ItemClass switch
    {
        _ when item.Tags.Contains("NotPurchasable") => null,
        "EnergyItem" or "Energy" => Energy(item),
        "Coins" => new ComprableCoin(item.ItemId, PriceOf(item), AmountOf(item)),
        "Gems" when looks.GetLocalData(item.ItemId) is { } look => new ComprableGems(item.ItemId, AmountOf(item), look.SpriteName,
            look.LocalizedTitle, look.LocalizedDescription, bestPrice: false, popular: false),
        _ => null,
    };

    static ComprableEnergy? Energy(CatalogItem item)
    {
        var data = ServiceJson.ReadText<Dictionary<string, string>>(item.CustomData);
        if (!data.TryGetValue("Type", out var type) || !Enum.TryParse<ComprableEnergy.ComprableEnergyTypes>(type, out _)) return null;
        return new(item.ItemId, type, Whole("MaxPurchases", UsualLimit), NeedsGems(item), PriceOf(item), Whole("Energy", 0), 0, 0);

        int Whole(string key, int usual) => int.TryParse(data.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var n) ? n : usual;
    }

    public static int PriceOf(CatalogItem item) => CoinsElseGems(item.VirtualCurrencyPrices) ?? 0;

    static bool NeedsGems(CatalogItem item) =>
        !item.VirtualCurrencyPrices.ContainsKey(PlayfabManager.COINS) && item.VirtualCurrencyPrices.ContainsKey(PlayfabManager.GEMS);

    static int AmountOf(CatalogItem item) => item switch
    {
        { Bundle: { } bundle } => CoinsElseGems(bundle.BundledVirtualCurrencies) ?? Nothing("Catalog bundled currency not implemented"),
        { Container: { } held } => CoinsElseGems(held.VirtualCurrencyContents) ?? Nothing("Catalog bundled container not implemented"),
        _ => Nothing("Catalog bundle not implemented"),
    };

    static int? CoinsElseGems(Dictionary<string, uint>? amounts) => amounts is not null
        && (amounts.TryGetValue(PlayfabManager.COINS, out var amount) || amounts.TryGetValue(PlayfabManager.GEMS, out amount))
            ? (int)amount
            : null;

    static int Nothing(string why)
    {
        Debugger.LogError("SHOP", why);
        return 0;
    }
}
