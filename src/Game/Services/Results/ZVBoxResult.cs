namespace Game.Services;

/// <summary>What an opened box held.</summary>
public sealed class ZVBoxResult : ZVCloudScriptResult
{
    public BoxContent? Contents { get; set; }

    public sealed class BoxContent
    {
        public string BoxId { get; set; } = "";
        public List<BoxItem>? LegendaryItems { get; set; }
        public List<BoxItem>? EpicItems { get; set; }
        public List<BoxItem>? RareItems { get; set; }
        public List<BoxItem>? CommonItems { get; set; }
        public int NumCards { get; set; }
        public int Coins { get; set; }
        public int Gems { get; set; }
    }

    public sealed class BoxItem
    {
        public string ItemId { get; set; } = "";
        public int Amount { get; set; }
    }
}
