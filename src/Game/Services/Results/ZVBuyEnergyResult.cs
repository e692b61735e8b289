namespace Game.Services;

/// <summary>An energy item was bought.</summary>
public sealed class ZVBuyEnergyResult : ZVCloudScriptResult
{
    public string ItemId { get; set; } = "";
    public int CurEnergyPieces { get; set; }
    public int SocialPoints { get; set; }
    public int SkillPoints { get; set; }
    /// <summary>How often the item has been bought in the running shop period.</summary>
    public int PurchaseCounter { get; set; }
}
