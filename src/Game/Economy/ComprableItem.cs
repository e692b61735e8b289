namespace Game.Economy;

/// <summary>Something that wears out.</summary>
public class ComprableItem : Comprable
{
    /// <summary>Uses when new, and uses left.</summary>
    public int DurMax { get; set; }
    public int DurRest { get; set; }
}
