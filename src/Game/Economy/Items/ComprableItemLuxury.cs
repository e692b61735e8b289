using Game.App.Saves;

namespace Game.Economy;

/// <summary>The four shelves of luxury, with the numbers that content/economy/luxury.json gives them.</summary>
public enum LuxuryType { GADGET = 1, VEHICLE, PROPERTY, GYM }

/// <summary>A toy, a vehicle, a house or a gym of the player's own.</summary>
public sealed class ComprableItemLuxury : ComprableItem
{
    /// <summary>Minutes off the wait for energy, when it is bought or repaired.</summary>
    public int Energy { get; set; }
    public int Luxury { get; set; }
    public LuxuryType Category { get; set; }
    public int FansBonus { get; set; }
    public int TeamBonus { get; set; }
    public int CoachBonus { get; set; }

    /// <summary>A part of the value that has worn off.</summary>
    public int ReparationCost =>
        (int)MathF.Round(ZVValues.SHOP_REPAIR_PRICE_MULTIPLIER * (Price - (DurMax > 0 ? DurRest * Price / DurMax : 0)));

    public ComprableItemLuxury() => ItemType = LUXURY;

    public ComprableItemLuxury(string name, int price, int durRest, int durMax, int energy, int luxury, LuxuryType category,
        int fansBonus, int teamBonus, int coachBonus, bool needGems) : base(name, price, durMax, durRest, needGems)
    {
        ItemType = LUXURY;
        (Energy, Luxury, Category) = (energy, luxury, category);
        (FansBonus, TeamBonus, CoachBonus) = (fansBonus, teamBonus, coachBonus);
        setSpriteName();
        setLocalization();
        setDescription();
    }

    public override SaveNode GetSerialization() => With(base.GetSerialization(), ("Energy", Energy), ("Luxury", Luxury));
}
