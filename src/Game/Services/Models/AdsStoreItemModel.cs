namespace Game.Services;

/// <summary>One place for advertisements.</summary>
public sealed class AdsStoreItemModel
{
    public string ItemId { get; set; } = "";
    /// <summary>The store that it came from.</summary>
    public string StoreId { get; set; } = "";
    /// <summary>On when above 0.</summary>
    public int Enabled { get; set; }
}
