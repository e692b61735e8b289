/*
 * Describes a coin pack sold for gems, which saves its amount beside the common fields.
 */
using Game.App.Saves;

namespace Game.Economy;

/// <summary>A pack of coins, paid in gems.</summary>
public sealed class ComprableCoin : Comprable
{
    public int Amount { get; set; }

    public ComprableCoin(string name, int price, int amount) : base(name, price, needGems: true)
    {
        (ItemType, Amount) = (COINS, amount);
        // These three look things up by Name, which the base constructor has set. The longer
        // constructor then replaces their results with its own.
        setSpriteName();
        setLocalization();
        setDescription();
    }

    public ComprableCoin(string name, int price, int amount, string spriteName, string titleKey, string descriptionKey)
        : this(name, price, amount) => (SpriteName, NameKey, DescriptionKey) = (spriteName, titleKey, descriptionKey);

    public override SaveNode GetSerialization() => With(base.GetSerialization(), ("Amount", Amount));
}
