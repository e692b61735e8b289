using static Game.Ui.Economy.LuxuryPanelGUI;

namespace Game.Economy;

/// <summary>A hair style, tattoo, piece of clothing or shirt number in the shop. What costs nothing is his from the start.</summary>
public sealed class AppearanceShopItem(string itemName, AppearanceElement type, int price = 0, bool needGems = false, int unlockLevel = 0)
{
    /// <summary>As the wardrobe calls it. One blank is the "nothing" of its category.</summary>
    public string ItemName => itemName;
    public AppearanceElement Type => type;
    public int Price => price;
    public bool NeedGems => needGems;
    public int UnlockLevel => unlockLevel;
    public ItemState State { get; set; }

    public bool IsNothing => ItemName == Wardrobe.Nothing;
    public string SpriteName => Type == AppearanceElement.NUMBER ? "shirt blue text plain" : $"Item_C_{Word}";
    public string Localization => Type == AppearanceElement.NUMBER ? "K_Shop_Number" : $"K_Look_{Word}";

    string Word => IsNothing ? "Nothing" : ItemName;

    public bool BoughtOrEquipped() => State is ItemState.BOUGHT or ItemState.EQUIPPED;
}
