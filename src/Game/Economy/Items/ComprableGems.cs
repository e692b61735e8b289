/*
 * Describes a gem pack, whose picture and text keys are handed in and not looked up by name.
 */
using Game.App.Saves;

namespace Game.Economy;

/// <summary>A pack of gems. It has no price in the game's own money.</summary>
public sealed class ComprableGems : Comprable
{
    /// <summary>
    /// Stands in Price and OriginalPrice, so neither is an amount to charge.
    /// </summary>
    const int NoPrice = -1;

    public int Amount { get; set; }
    public bool BestPrice { get; set; }
    public bool Popular { get; set; }

    public ComprableGems(string name, int amount, string spriteName, string titleKey, string descriptionKey, bool bestPrice, bool popular)
        : base(name, NoPrice, needGems: false)
    {
        (ItemType, Amount, BestPrice, Popular) = (GEMS, amount, bestPrice, popular);
        (SpriteName, NameKey, DescriptionKey) = (spriteName, titleKey, descriptionKey);
    }

    /// <summary>
    /// BestPrice and Popular are not saved.
    /// </summary>
    public override SaveNode GetSerialization() => With(base.GetSerialization(), ("Amount", Amount));
}
