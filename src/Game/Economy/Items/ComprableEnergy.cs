/*
 * Describes energy refills and drinks, with the effects that each one has and a picture chosen by
 * its type.
 */
namespace Game.Economy;

/// <summary>A refill or a drink. It is used up when it is bought.</summary>
public sealed class ComprableEnergy : Comprable
{
    public enum ComprableEnergyTypes { EnergyOne, EnergyFull, Energy24, DrinkSkill, DrinkSocial, DrinkLightning }

    public ComprableEnergyTypes Type { get; set; }
    /// <summary>In pieces.</summary>
    public int Energy { get; set; }
    public int SkillPoints { get; set; }
    public int SocialPoints { get; set; }

    public ComprableEnergy(string name, string type, int maxPurchases, bool needGems, int price, int energy, int skillPoints,
        int socialPoints) : base(name, price, needGems)
    {
        ItemType = ENERGY;
        // Together with the ENERGY type this keeps the price fixed in UpdateIncreasingPrice: at 50
        // it still costs 50 after two purchases.
        UsingCoinsScale = false;
        (Type, MaxPurchases) = (ParseType(type), maxPurchases);
        (Energy, SkillPoints, SocialPoints) = (energy, skillPoints, socialPoints);
        // The refills get no picture name here.
        SpriteName = Type switch
        {
            ComprableEnergyTypes.DrinkSkill => "Item_Drink_03",
            ComprableEnergyTypes.DrinkSocial => "Item_Drink_04",
            ComprableEnergyTypes.DrinkLightning => "Item_Drink_05",
            _ => null,
        };
    }

    /// <summary>
    /// The text must match a member's name, capitals included; an unknown one throws.
    /// </summary>
    public static ComprableEnergyTypes ParseType(string type) => Enum.Parse<ComprableEnergyTypes>(type);
}
