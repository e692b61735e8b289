namespace Game.Ui.Economy;

/// <summary>A luxury item with all its bonuses and its key, as a row for a list.</summary>
public sealed class ShopLuxuryConfigurer : Component
{
    const float Percent = 100;

    public void SetConfig(SceneObject pItem, string pitemid, ShopBaseGUI associatedShop)
    {
        var item = ShopMNG.Instance.GetLuxury()[pitemid];
        pItem.Name = item.Name;
        pItem.Find<Picture>("Item").Source = item.SpriteName!;
        pItem.Find<Label>("Label_Title").Text = item.ItemLocalization!;
        pItem.Find<Label>("Container_LifeStyle/Label_Num").Text = $"+{item.Luxury}";

        var key = new LuxuryKey(pItem, item.NeedGems);
        key.Show(item, pItem.Find<Bar>("Progress_Bar_Repair"));
        associatedShop.Sell(pItem, key.Button, pitemid, ShopResourceData.ItemTab.LUXURY);

        Show("Container_Energy", item.Category == LuxuryType.PROPERTY, $"-{item.Energy} min");
        foreach (var (group, bonus) in new[] { ("Fans", item.FansBonus), ("Team", item.TeamBonus), ("Coach", item.CoachBonus) })
            Show($"Container_Social_{group}", bonus >= 1, $"+{(int)(Percent / ZVValues.MAX_LUXURY_BONUS * bonus)}");

        void Show(string container, bool isShown, string text) =>
            (pItem.Find(container).Active, pItem.Find<Label>($"{container}/Num_Social").Text) = (isShown, text);
    }
}
