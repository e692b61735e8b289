namespace Game.Services;

/// <summary>Everything that the player owns.</summary>
public sealed class ZVInventoryResult : ZVCloudScriptResult
{
    public List<ZVInventoryResultItem> InventoryResult { get; set; } = [];
}
