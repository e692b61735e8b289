namespace Game.Economy;

/// <summary>A card or a box: something to buy that the account knows by an identifier.</summary>
public class Item : Comprable
{
    const string TutorialBox = "Tutorial";

    public string ID { get; set; }
    /// <summary>May be set to the key of a text: then it follows the language.</summary>
    public string DisplayName { get => Texts.Resolve(field); set; } = "";

    public Item(string id, int price, bool needGems) : base(id, price, needGems)
    {
        ID = id;
        SpriteName = id == TutorialBox ? "Spr_Box_Silver" : $"Spr_{id}";
    }

    /// <summary>Name and description are keys of texts.</summary>
    public Item(string id, string displayName, string description, string spriteName, int price, bool needGems)
        : base(id, price, needGems) =>
        (ID, DisplayName, DescriptionKey, SpriteName) = (id, displayName, description, spriteName);
}
