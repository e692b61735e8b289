namespace Game.Services;

/// <summary>What the game itself knows about a thing that the player owns.</summary>
public sealed class ZVInventoryItemCustomData
{
    public int PurchaseCounter { get; set; }
    /// <summary>Copies of a card toward its next level.</summary>
    public int Amount { get; set; }
    public int Level { get; set; }
    public string LasttimeUpdated { get; set; } = "";
    public bool Seen { get; set; }
}
