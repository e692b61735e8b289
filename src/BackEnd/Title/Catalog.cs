using System.Text.Json;

namespace BackEnd;

/// <summary>What is for sale, apart from cards and boxes.</summary>
static class Catalog
{
    static readonly Lazy<JsonElement> all = new(() => TitleFile.Read<JsonElement>("account/catalog.json"));
    static readonly Lazy<Dictionary<string, Product>> products =
        new(() => all.Value.Deserialize<List<Product>>()!.ToDictionary(product => product.ItemId));

    static readonly Lazy<Dictionary<string, LuxuryItem>> luxury =
        new(() => TitleFile.Read<List<LuxuryItem>>("economy/luxury.json").ToDictionary(item => item.Name));

    static readonly Lazy<Dictionary<string, Look>> looks =
        new(() => TitleFile.Read<List<Look>>("economy/looks.json").ToDictionary(look => look.Name));

    static readonly Lazy<Dictionary<string, JsonElement>> stores =
        new(() => TitleFile.Read<Dictionary<string, JsonElement>>("account/stores.json"));

    /// <summary>The whole catalogue, as its file has it.</summary>
    public static JsonElement All => all.Value;
    public static IReadOnlyDictionary<string, Product> Products => products.Value;
    public static IReadOnlyDictionary<string, LuxuryItem> Luxury => luxury.Value;
    public static IReadOnlyDictionary<string, Look> Looks => looks.Value;
    public static IReadOnlyDictionary<string, JsonElement> Stores => stores.Value;
    public static IEnumerable<Product> EnergyItems => Products.Values.Where(product => product.ItemClass == "EnergyItem");
}
