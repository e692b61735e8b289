using Game.App.Saves;

namespace Game.Economy;

/// <summary>Drinks that are kept in stock. The shop of today sells <see cref="ComprableEnergy"/> instead.</summary>
public sealed class ComprableDrink : Comprable
{
    public int Amount { get; set; }
    public int Energy { get; set; }
    public bool Skill { get; set; }
    public bool RelationShip { get; set; }
    /// <summary>It comes in a bottle.</summary>
    public bool IsBote { get; set; }

    public ComprableDrink(string name, int price, int amount, int energy, bool skill, bool relationship, bool isBote, bool needGems)
        : base(name, price, needGems) =>
        (ItemType, Amount, Energy, Skill, RelationShip, IsBote) = (DRINK, amount, energy, skill, relationship, isBote);

    /// <param name="row">The first seven values of the other constructor, as texts.</param>
    public ComprableDrink(string[] row) : this(row[0], Whole(row[1]), Whole(row[2]), Whole(row[3]), bool.Parse(row[4]),
        bool.Parse(row[5]), bool.Parse(row[6]), needGems: false) { }

    static int Whole(string text) => int.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    public override SaveNode GetSerialization() => With(base.GetSerialization(),
        ("Amount", Amount), ("Energy", Energy), ("Skill", Skill), ("Relationship", RelationShip), ("IsBote", IsBote));
}
