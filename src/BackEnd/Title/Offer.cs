using System.Globalization;
using System.Text.Json;

namespace BackEnd;

/// <summary>A bundle of the catalogue with the rules of its entry in the store.</summary>
/// <param name="Id">The store's name for it: the fourth of the five parts of the catalogue's.</param>
sealed record Offer(string Id, Product Product, bool IsWeekend, DateTime? Ends, bool OnlyOnce)
{
    const string Store = "Offers";

    static readonly Lazy<List<Offer>> all = new(() => [.. Catalog.Stores[Store].EnumerateArray().Select(Read).OfType<Offer>()]);

    /// <summary>By either of its names.</summary>
    public static Offer? Find(string id) => all.Value.Find(offer => offer.Id == id || offer.Product.ItemId == id);

    public bool IsOn(DateTime now) =>
        IsWeekend ? now.DayOfWeek is DayOfWeek.Friday or DayOfWeek.Saturday or DayOfWeek.Sunday : Ends is null || now < Ends;

    static Offer? Read(JsonElement entry)
    {
        var rules = JsonSerializer.Deserialize<Dictionary<string, string>>(entry.GetProperty("CustomData").GetString()!)!;
        var product = Catalog.Products.Values.FirstOrDefault(product => product is { ItemClass: "Offer", Bundle: not null }
            && product.ItemId.Split('.') is [_, _, _, var id, _] && id == rules["ItemId"]);
        var hasEnd = DateTime.TryParse(rules.GetValueOrDefault("EndDate"), CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal,
            out var end);
        return product is null ? null : new(rules["ItemId"], product, Says("IsWeekend"), hasEnd ? end : null, Says("BuyOnlyOnce"));

        bool Says(string rule) => bool.TryParse(rules.GetValueOrDefault(rule), out var holds) && holds;
    }
}
