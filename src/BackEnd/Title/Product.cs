using System.Text.Json;

namespace BackEnd;

/// <summary>Something of the catalogue that can be bought. Prices and contents go by currency code.</summary>
sealed class Product
{
    public string ItemId { get; set; } = "";
    public string ItemClass { get; set; } = "";
    public List<string> Tags { get; set; } = [];
    public string CustomData { get; set; } = "{}";
    public Dictionary<string, int> VirtualCurrencyPrices { get; set; } = [];
    public Contents? Bundle { get; set; }

    public sealed class Contents
    {
        public Dictionary<string, int> BundledVirtualCurrencies { get; set; } = [];
        public List<string> BundledItems { get; set; } = [];
    }

    Dictionary<string, string> Custom => field ??= JsonSerializer.Deserialize<Dictionary<string, string>>(CustomData)!;
    public string Text(string name) => Custom.GetValueOrDefault(name, "");
    public int Whole(string name, int fallback = 0) => int.TryParse(Text(name), out var number) ? number : fallback;
}
