namespace Game.Services;

/// <summary>The places where advertisements may appear.</summary>
public sealed class AdsStoreModel
{
    public string StoreId { get; set; } = "";
    public List<AdsStoreItemModel> Store { get; set; } = [];

    /// <summary>What the title's makers wrote beside a place.</summary>
    public sealed class AdsStoreItemCustomDataModel
    {
        public int Enabled { get; set; }
    }
}
