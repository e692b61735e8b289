using static Game.Ui.Economy.LuxuryKey.Base;
using static Game.Ui.Economy.LuxuryPanelGUI;

namespace Game.Ui.Economy;

/// <summary>The selected luxury item with its bonuses, or the selected look, and the key that buys, repairs or puts it on.</summary>
public sealed class LuxuryItemInfoConfigurer : Component
{
    const string ICON_TEAM = "Icon_Social_Team", ICON_FANS = "Icon_Social_Fans", ICON_COACH = "Icon_Social_Coach",
        ICON_ENERGY = "Icon_Energy_Countdown";

    [Child("Table")] readonly Widget luxuryInfoContainer = null!;
    [Child("Table/Label_Item")] readonly Label itemNameLuxury = null!;
    [Child("Table/Item")] readonly Picture luxuryPicture = null!;
    [Child("Table/Container/Container_Bonus_01")] readonly Widget leftBonus = null!;
    [Child("Table/Container/Container_Bonus_02/Label_Num")] readonly Label lifestyle = null!;
    [Child("Table/Container/Progress_Bar_Repair")] readonly Bar repairBar = null!;
    [Child("../Container_Clothes_Info")] readonly Widget appearanceNameContainer = null!;
    [Child("../Container_Clothes_Info/Label_Clothes")] readonly Label itemNameAppearance = null!;
    [Child("../Container_Clothes_Info/Item")] readonly Picture appearancePicture = null!;
    [Child("../Container_Clothes_Info/Item/Label_Number")] readonly Label shirtNumber = null!;

    AppearanceShopItem AppearanceItem = null!;

    public void SetConfig(ComprableItemLuxury item, ShopBaseGUI shop)
    {
        (luxuryInfoContainer.Active, appearanceNameContainer.Active) = (true, false);
        (itemNameLuxury.Text, luxuryPicture.Source) = (item.ItemLocalization!, item.SpriteName!);
        lifestyle.Text = $"+{item.Luxury}";
        (leftBonus.Find<Picture>("Icon").Source, leftBonus.Find<Label>("Label_Num").Text, leftBonus.Find<Label>("Label_Info").Key) =
            item.Category switch
            {
                LuxuryType.GADGET => (ICON_TEAM, $"+{item.TeamBonus}", "K_Team"),
                LuxuryType.VEHICLE => (ICON_FANS, $"+{item.FansBonus}", "K_Fans"),
                LuxuryType.PROPERTY => (ICON_ENERGY, $"-{item.Energy} min", "K_EnergyRegeneration"),
                _ => (ICON_COACH, $"+{item.CoachBonus}", "K_Coach"),
            };
        var key = new LuxuryKey(Object, item.NeedGems);
        key.Show(item, repairBar);
        shop.Sell(Object, key.Button, item.Name, ShopResourceData.ItemTab.LUXURY);
    }

    public void SetConfig(AppearanceShopItem item)
    {
        (luxuryInfoContainer.Active, appearanceNameContainer.Active) = (false, true);
        (AppearanceItem, appearancePicture.Source) = (item, item.SpriteName);
        shirtNumber.Text = item.Type == AppearanceElement.NUMBER ? item.ItemName : "";
        itemNameAppearance.Text = $"{Texts.Get(item.Localization)} {shirtNumber.Text}".TrimEnd();
        var key = new LuxuryKey(Object, item.NeedGems);
        switch (item.State)
        {
            case ItemState.UNLOCKED: key.ShowPrice(item.NeedGems ? Blue : Green, item.Price); break;
            case ItemState.BOUGHT: key.ShowWord(Blue, "K_Equip", takesTaps: true); break;
            case ItemState.EQUIPPED: key.ShowWord(Purple, "K_Equipped"); break;
            default: key.ShowWord(Grey, "K_Locked"); break;
        }
        key.Button.Tapped.Set(OnAppearanceBuyEquip);
    }

    public void OnAppearanceBuyEquip() => LuxuryPanelGUI.Instance.OnClickBuyEquip(AppearanceItem);
}
