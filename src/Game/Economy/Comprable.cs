/*
 * Holds the plain data of shop goods in three layers: what anything sold has, then the wear of an
 * item, then the bonuses of a luxury.
 */
namespace Game.Economy;

/// <summary>
/// Counting starts at 1, so a Category that was never set is 0 and equals no member.
/// </summary>
public enum LuxuryType { GADGET = 1, VEHICLE, PROPERTY, GYM }

/// <summary>Something that the shop sells.</summary>
public class Comprable
{
    public string Name { get; set; } = "";
    public int CurrentPurchases { get; set; }
    public int Price { get; set; }
    public bool NeedGems { get; set; }
}

/// <summary>Something that wears out.</summary>
public class ComprableItem : Comprable
{
    public int DurMax { get; set; }
    public int DurRest { get; set; }
}

public sealed class ComprableItemLuxury : ComprableItem
{
    public LuxuryType Category { get; set; }
    public int Luxury { get; set; }
    public int FansBonus { get; set; }
    public int TeamBonus { get; set; }
    public int CoachBonus { get; set; }
}
