namespace Game.Ui.Economy;

/// <summary>What the screens that sell have in common: they hear of a purchase, and the thing bought last flashes once.</summary>
public abstract class ShopBaseGUI : Component, IOnBuyListener
{
    string? lastBoughtItemId;

    public abstract void UpdateDrinkTab();
    public abstract void UpdateResourceTab();
    public abstract void UpdateLuxuryTab();
    public abstract void UpdateCoinTab();
    public abstract void OnDrinkOwnedDrink(string pitem);
    public abstract void SetCoinsTabSelected();
    public abstract void OnNoInternetConnection();
    public abstract void OnNoPlayfabConnection();

    public virtual void SetLastBoughtItem(string plastitemid) => lastBoughtItemId = plastitemid;
    public virtual void OnEquipOwnedItem(string pitemid) { }
    public virtual void CenterOnCoins() { }

    public void SetLastBoughtBoots(string bootsID) => lastBoughtItemId = bootsID;

    /// <summary>For a tile that has just been made anew.</summary>
    public void ShowTweenIfNeeded(string pitemid, ShopResourceData pshoprd)
    {
        if (lastBoughtItemId != pitemid) return;
        lastBoughtItemId = null;
        if (pshoprd.ITEM_TAB == ShopResourceData.ItemTab.ENERGY) pshoprd.ShowEnergyTween();
        else pshoprd.ShowTween();
    }

    public void SetCoinsGUIProperties(SceneObject pItem, string pitemid)
    {
        var pack = ShopMNG.Instance.GetCoins()[pitemid];
        pItem.Name = pitemid;
        pItem.Find<Label>("Label_Title").Text = pack.ItemLocalization!;
        pItem.Find<Label>("Label_01").Text = pack.Description!;
        pItem.Find<Label>("Label_Amount").Number = pack.Amount;
        pItem.Find<Picture>("Item").Source = pack.SpriteName!;
        pItem.Find<Label>("Button_Buy/Label_Coins").Number = pack.Price;
        Sell(pItem, pItem.Find<Button>("Button_Buy"), pitemid, ShopResourceData.ItemTab.COINS);
    }

    /// <summary>Makes a button buy the item. A tile has one till, however often it is filled.</summary>
    public void Sell(SceneObject tile, Button button, string itemID, ShopResourceData.ItemTab tab)
    {
        var till = tile.GetOrAdd<ShopResourceData>();
        (till.ITEM_ID, till.ITEM_TAB, till.REF_SHOPGUI) = (itemID, tab, this);
        button.Tapped.Set(till.OnBuyClick);
    }
}
