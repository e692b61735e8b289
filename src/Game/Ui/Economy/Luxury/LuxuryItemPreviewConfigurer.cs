using static Game.Ui.Economy.LuxuryPanelGUI;

namespace Game.Ui.Economy;

/// <summary>The tile of a luxury item or of a look, with the marks of its state. A tap selects it.</summary>
public sealed class LuxuryItemPreviewConfigurer : Component
{
    [Child(".")] readonly Button button = null!;
    [Child("Item")] readonly Picture itemImage = null!;
    [Child("Unlock")] readonly Widget unlock = null!;
    [Child("Unlock_Level")] readonly Widget unlockLevel = null!;
    [Child("Unlock_Level/Label_Level_Num")] readonly Label unlockLevelLabel = null!;
    [Child("Selected")] readonly Widget selected = null!;
    [Child("Repair")] readonly Widget repair = null!;
    [Child("Equiped")] readonly Widget equiped = null!;
    [Child("Number")] readonly Widget number = null!;
    [Child("Number/Label_Number")] readonly Label numberLabel = null!;

    ComprableItemLuxury LuxuryItem = null!;
    AppearanceShopItem AppearanceItem = null!;

    public void Select() => selected.Active = true;
    public void Unselect() => selected.Active = false;
    public void OnLuxuryClick() => LuxuryPanelGUI.Instance.OnItemSelected(LuxuryItem);
    public void OnAppearanceClick() => LuxuryPanelGUI.Instance.OnItemSelected(AppearanceItem);

    public void SetConfig(ComprableItemLuxury item)
    {
        (LuxuryItem, Object.Name, itemImage.Source) = (item, item.Name, item.SpriteName!);
        repair.Active = NeedsRepair(item);
        unlock.Active = !repair.Active && item.DurRest < item.DurMax;
        unlock.ShowPrice(item.Price, item.NeedGems);
        unlockLevel.Active = equiped.Active = number.Active = false;
        button.Tapped.Set(OnLuxuryClick);
    }

    public void SetConfig(AppearanceShopItem item)
    {
        (AppearanceItem, Object.Name, itemImage.Source) = (item, item.ItemName, item.SpriteName);
        repair.Active = false;
        unlockLevel.Active = item.State == ItemState.LOCKED;
        unlockLevelLabel.Text = CardWords.LevelText(item.UnlockLevel);
        unlock.Active = !unlockLevel.Active && !item.BoughtOrEquipped();
        unlock.ShowPrice(item.Price, item.NeedGems);
        equiped.Active = item.State == ItemState.EQUIPPED;
        (number.Active, numberLabel.Text) = (item.Type == AppearanceElement.NUMBER, item.ItemName);
        button.Tapped.Set(OnAppearanceClick);
    }
}
