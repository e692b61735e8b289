namespace Game.Economy;

/// <summary>Whoever has sold something and wants to hear how it went.</summary>
public interface IOnBuyListener
{
    void UpdateDrinkTab();
    void UpdateResourceTab();
    void UpdateLuxuryTab();
    void UpdateCoinTab();
    void OnEquipOwnedItem(string pitemid);
    void OnDrinkOwnedDrink(string pdrinkid);
    void SetLastBoughtItem(string plastitemid);
}
