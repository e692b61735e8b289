namespace Game.Services;

/// <summary>One place for advertisements.</summary>
public sealed class AdsStoreItemModel(string storeId, StoreEntry entry)
{
    public string ItemId => entry.ItemId;
    /// <summary>The store that it came from.</summary>
    public string StoreId => storeId;
    /// <summary>On when above 0.</summary>
    public int Enabled { get; } = entry.Read<AdsStoreModel.AdsStoreItemCustomDataModel>().Enabled;
}
