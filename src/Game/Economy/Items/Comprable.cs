using Game.App.Saves;

namespace Game.Economy;

/// <summary>Something that the shop sells.</summary>
public class Comprable
{
    public const string DRINK = "DRINK", ENERGY = "ENERGY", REGULAR_ITEM = "ITEM", AGENT = "AGENT", TRAINER = "TRAINER", LUXURY = "LUXURY",
        PACK = "PACK", COINS = "COINS", GEMS = "GEMS", CARD = "CARD";
    const int NoLimit = -1;

    /// <summary>One of the names above, or none.</summary>
    public string? ItemType { get; protected set; }
    public string Name { get; set; } = "";
    /// <summary>What it costs now, in gems or in coins.</summary>
    public int Price { get; set; }
    public int OriginalPrice { get; set; }
    public bool NeedGems { get; set; }
    public string? SpriteName { get; set; }
    /// <summary>The title that players see.</summary>
    public string? ItemLocalization => NameKey is null ? null : Texts.Get(NameKey);
    public string? Description => DescriptionKey is null ? null : Texts.Get(DescriptionKey);
    /// <summary>Keys are kept in place of texts, so that an item follows a change of language.</summary>
    private protected string? NameKey { get; set; }
    private protected string? DescriptionKey { get; set; }
    /// <summary>How often it can be bought in one shop period. Below 1: as often as one likes.</summary>
    public int MaxPurchases { get; set; } = NoLimit;
    public int CurrentPurchases { get; set; }
    /// <summary>The price is a multiple of the shop's coins scale.</summary>
    public bool UsingCoinsScale { get; protected set; } = true;

    public int RemainingPurchases => MaxPurchases < 1 ? int.MaxValue : MaxPurchases - CurrentPurchases;

    public Comprable() { }
    public Comprable(string name, int price, bool needGems) => (Name, Price, OriginalPrice, NeedGems) = (name, price, price, needGems);

    /// <summary>What is limited gets dearer with every purchase, except energy.</summary>
    public void UpdateIncreasingPrice()
    {
        Price = OriginalPrice * (UsingCoinsScale ? ShopMNG.Instance.CoinsScale : 1);
        if (MaxPurchases >= 1 && ItemType != ENERGY) Price *= CurrentPurchases + 1;
    }

    public virtual void setSpriteName() => SpriteName = NameToSpritesAndLocatizationDB.getSpriteName(Name);
    public virtual void setLocalization() => NameKey = NameToSpritesAndLocatizationDB.NameKeyOf(Name);
    public void setDescription() => DescriptionKey = NameToSpritesAndLocatizationDB.DescriptionKeyOf(Name);

    public virtual SaveNode GetSerialization() =>
        new() { ["ItemType"] = ItemType, ["Name"] = Name, ["Price"] = Price, ["NeedGems"] = NeedGems };

    private protected static SaveNode With(SaveNode node, params ReadOnlySpan<(string Key, SaveNode Value)> more)
    {
        foreach (var (key, value) in more) node[key] = value;
        return node;
    }
}
