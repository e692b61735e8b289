namespace Game.Services;

/// <summary>Something that the account service knows: what it costs and what it gives.</summary>
public sealed class CatalogItem
{
    public string ItemId { get; set; } = "";
    public string ItemClass { get; set; } = "";
    public List<string> Tags { get; set; } = [];
    /// <summary>A JSON text.</summary>
    public string CustomData { get; set; } = "";
    /// <summary>By currency code.</summary>
    public Dictionary<string, uint> VirtualCurrencyPrices { get; set; } = [];
    public BundleInfo? Bundle { get; set; }
    public ContainerInfo? Container { get; set; }

    /// <summary>What is handed over with the item at once.</summary>
    public sealed class BundleInfo
    {
        public Dictionary<string, uint>? BundledVirtualCurrencies { get; set; }
        public List<string>? BundledItems { get; set; }
    }

    /// <summary>What is inside the item.</summary>
    public sealed class ContainerInfo
    {
        public Dictionary<string, uint> VirtualCurrencyContents { get; set; } = [];
    }
}
