namespace Game.Services;

/// <summary>A store of the account service and what it offers.</summary>
public sealed class StoreModel
{
    public string StoreId { get; set; } = "";
    public List<StoreItemModel> Store { get; set; } = [];

    /// <summary>What the title's makers wrote beside a store entry.</summary>
    public sealed class StoreItemCustomDataModel
    {
        public string ItemId { get; set; } = "";
        public string ItemClass { get; set; } = "";
        public string IsWeekend { get; set; } = "";
        public string EndDate { get; set; } = "";
        public string BuyOnlyOnce { get; set; } = "";
    }
}
