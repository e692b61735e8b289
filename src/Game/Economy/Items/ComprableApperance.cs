namespace Game.Economy;

/// <summary>What can be changed about the footballer's look.</summary>
public enum AppearanceElement { HAIRSTYLE, FACIAL, TATTOO, NUMBER, SHIRT, TROUSERS, SHOES, ACCESORIES }

/// <summary>A hair style, a tattoo or something to wear. Its picture has the name of its model.</summary>
public sealed class ComprableApperance : Comprable
{
    public AppearanceElement Category { get; }
    public int UnlockLevel { get; set; }
    public int UnlockLikes { get; set; }

    public ComprableApperance(string id, int price, string titleKey, string model, AppearanceElement category, int unlockLevel,
        int unlockLikes, bool needGems) : base(id, price, needGems) =>
        (NameKey, SpriteName, Category, UnlockLevel, UnlockLikes) = (titleKey, model, category, unlockLevel, unlockLikes);
}
