namespace Game.Services;

/// <summary>One entry of a store.</summary>
public sealed class StoreItemModel
{
    /// <summary>The item that is sold.</summary>
    public string ItemId { get; set; } = "";
    /// <summary>The entry's own name.</summary>
    public string StoreId { get; set; } = "";
    public string ItemClass { get; set; } = "";
    public string IsWeekendPurchasable { get; set; } = "";
    public string EndDatePurchasable { get; set; } = "";
    public string BuyOnlyOnce { get; set; } = "";
}
