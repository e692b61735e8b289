namespace Game.Economy;

public enum LuxuryType { GADGET = 1, VEHICLE, PROPERTY, GYM }

/// <summary>A toy, a vehicle, a house or a gym of the player's own.</summary>
public sealed class ComprableItemLuxury : ComprableItem
{
    public LuxuryType Category { get; set; }
    public int Luxury { get; set; }
    public int FansBonus { get; set; }
    public int TeamBonus { get; set; }
    public int CoachBonus { get; set; }
}
