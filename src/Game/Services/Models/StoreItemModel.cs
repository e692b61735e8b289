namespace Game.Services;

/// <summary>One entry of a store.</summary>
public sealed class StoreItemModel
{
    /// <summary>The item that is sold.</summary>
    public string ItemId { get; }
    /// <summary>The entry's own name.</summary>
    public string StoreId { get; }
    public string ItemClass { get; }
    public string IsWeekendPurchasable { get; }
    public string EndDatePurchasable { get; }
    public string BuyOnlyOnce { get; }

    public StoreItemModel(StoreEntry entry)
    {
        var data = entry.Read<StoreModel.StoreItemCustomDataModel>();
        (ItemId, StoreId, ItemClass) = (data.ItemId, entry.ItemId, data.ItemClass);
        (IsWeekendPurchasable, EndDatePurchasable, BuyOnlyOnce) = (data.IsWeekend, data.EndDate, data.BuyOnlyOnce);
    }
}
