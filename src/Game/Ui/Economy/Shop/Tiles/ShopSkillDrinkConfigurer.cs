using static Game.Economy.ComprableEnergy;

namespace Game.Ui.Economy;

/// <summary>The tile of a drink for skills, for relationships or for both.</summary>
public sealed class ShopSkillDrinkConfigurer : Component
{
    const string Skills = "Skills", Relations = "Relations", Both = "SkillsRelations";

    public void SetConfig(string itemID, ShopBaseGUI associatedShop)
    {
        var item = ShopMNG.Instance.GetEnergyItems()[itemID];
        var look = item.Type switch
        {
            ComprableEnergyTypes.DrinkLightning => Both,
            ComprableEnergyTypes.DrinkSocial => Relations,
            _ => Skills,
        };
        var buy = Object.ShowOnly(look, Skills, Relations, Both).Find<Button>("Item_On/Button_Buy");
        buy.ShowPrice(item.Price, item.NeedGems);
        associatedShop.Sell(Object, buy, item.Name, ShopResourceData.ItemTab.ENERGY);
        associatedShop.ShowTweenIfNeeded(item.Name, Get<ShopResourceData>());
    }
}
