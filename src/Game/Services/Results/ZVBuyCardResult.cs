namespace Game.Services;

/// <summary>Copies of a card were bought.</summary>
public sealed class ZVBuyCardResult : ZVCloudScriptResult
{
    public string ItemId { get; set; } = "";
    /// <summary>Copies toward the next level, after the purchase.</summary>
    public int Amount { get; set; }
    public int PurchaseCounter { get; set; }
    public bool Seen { get; set; }
    public int Level { get; set; }
}
