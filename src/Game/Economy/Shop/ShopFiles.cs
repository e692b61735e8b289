using Game.App.Saves;

namespace Game.Economy;

/// <summary>What the shop reads from content/economy.</summary>
static class ShopFiles
{
    public static SaveNode Read(string name) => SaveText.Read(File.ReadAllText(Content.PathOf($"economy/{name}.json")));

    /// <summary>Prices in coins are in units of the coins scale.</summary>
    public static IEnumerable<ComprableItemLuxury> Luxury() => Read("luxury").Select(item => new ComprableItemLuxury(item["Name"].Text,
        item["Price"].Int, item["DurRest"].Int, item["DurMax"].Int, item["Energy"].Int, item["Luxury"].Int,
        (LuxuryType)item["Category"].Int, item["FansBonus"].Int, item["TeamBonus"].Int, item["CoachBonus"].Int, item["NeedGems"].Bool));
}
