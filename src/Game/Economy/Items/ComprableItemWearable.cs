using Game.App.Saves;

namespace Game.Economy;

/// <summary>Boots that wear out. In the shop of today boots are cards.</summary>
public sealed class ComprableItemWearable : ComprableItem
{
    public enum BootsType { COMMON = 1, SPECIAL, EPIC }

    public BootsType Category { get; set; }
    public int Level { get; set; }
    public int UnlockLevel { get; set; }
    public int Power { get; set; }
    public int Vision { get; set; }
    public int Freekicks { get; set; }
    public int Technique { get; set; }
    public int Time { get; set; }
    public int Stock { get; set; }
    public int Goals { get; set; }
    public int Starman { get; set; }
    public int MaterialID { get; set; }
    public bool OnlyInPack { get; set; }

    public ComprableItemWearable(string name, int price, int durMax, int durRest, BootsType category, int level, int unlockLevel,
        int power, int vision, int technique, int freekicks, bool needGems, int starman, int goals, int stock, int time,
        string spriteName, int materialID, string titleKey, bool onlyInPack) : base(name, price, durMax, durRest, needGems)
    {
        (ItemType, Category, Level, UnlockLevel) = (REGULAR_ITEM, category, level, unlockLevel);
        (Power, Vision, Technique, Freekicks) = (power, vision, technique, freekicks);
        (Starman, Goals, Stock, Time) = (starman, goals, stock, time);
        (SpriteName, MaterialID, NameKey, OnlyInPack) = (spriteName, materialID, titleKey, onlyInPack);
    }

    public bool IsCommon() => Category == BootsType.COMMON;
    public bool IsSpecial() => Category == BootsType.SPECIAL;
    public bool IsEpic() => Category == BootsType.EPIC;
    public int GetTotalSkills() => Power + Technique + Freekicks + Vision;

    public override SaveNode GetSerialization() => With(base.GetSerialization(), ("Type", (int)Category), ("Level", Level),
        ("UnlockLevel", UnlockLevel), ("Power", Power), ("Freekicks", Freekicks), ("Vision", Vision), ("Technique", Technique));
}
