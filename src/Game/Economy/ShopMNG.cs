namespace Game.Economy;

/// <summary>What the shop sells, and for how much.</summary>
public sealed class ShopMNG : Component, ISingle
{
    /// <summary>All coin prices and wages are multiples of this.</summary>
    public int CoinsScale { get; set; } = 50;
    public DateTime LastTimeChecked { get; set; }
    public Dictionary<string, ComprableItemLuxury> GetLuxury() => [];
    public Dictionary<string, Comprable> GetAllComprables() => [];
}
