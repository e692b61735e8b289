namespace Game.Ui.Economy;

/// <summary>What the screens that sell have in common.</summary>
[StandIn]
public abstract class ShopBaseGUI : Component, IOnBuyListener
{
    public virtual void UpdateDrinkTab() { }
    public virtual void UpdateResourceTab() { }
    public virtual void UpdateLuxuryTab() { }
    public virtual void UpdateCoinTab() { }
    public virtual void OnEquipOwnedItem(string pitemid) { }
    public virtual void OnDrinkOwnedDrink(string pdrinkid) { }
    public virtual void SetLastBoughtItem(string plastitemid) { }
    public virtual void SetCoinsTabSelected() { }
}
