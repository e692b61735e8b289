namespace Game.Ui.Economy;

/// <summary>The tile of a pack that celebrates a new level: its box, the money on top, and the time that is left.</summary>
public sealed class ShopOfferConfigurer : Component
{
    const string Header = "Button_Base/Container_Header_OfferLevel";

    [Child("Button_Base/Table")] readonly Widget m_contentTable = null!;
    [Child("Button_Base/Label_Time")] readonly Label m_labelTimer = null!;
    [Child(Header + "/Label_K_CelebratingProgress")] readonly Label title = null!;
    [Child(Header + "/Label_XValue")] readonly Label worth = null!;

    public void SetConfig(ComprableOfferPack packRef, ShopBaseGUI associatedShopRef)
    {
        title.Text = WithValue("K_CelebratingProgress", packRef.Level);
        worth.Text = $"x{packRef.ExtraValue}";
        ConfigBox(packRef.Box);
        var extras = ConfigExtra("Coins", packRef.CoinsAmount) + ConfigExtra("Gems", packRef.GemsAmount);
        (m_contentTable.Find("Container_Add_01").Active, m_contentTable.Find("Container_Add_02").Active) = (extras >= 1, extras >= 2);
        StopRoutines();
        Run(m_labelTimer.CountDown(() => packRef.ExpirationDate - Clock.Now, associatedShopRef.UpdateResourceTab));
    }

    void ConfigBox(BoxBase? box)
    {
        var item = m_contentTable.Find("Item_Box");
        item.Active = box is not null;
        if (box is null) return;
        item.Find<Picture>("Item/Sprite_Box").Source = box.SpriteName!;
        item.Find<Label>("Label_Level").Text = CardWords.LevelText(box.Level);
        item.Find<Label>("Label_Name").Text = box.DisplayName;
    }

    /// <summary>Returns how many things it has added to the row.</summary>
    int ConfigExtra(string money, int amount)
    {
        var item = m_contentTable.Find($"Item_{money}");
        item.Active = amount > 0;
        item.Find<Label>($"Label_{money}").Text = WithValue($"K_Shop_{money}_Offer", amount);
        item.Find<Label>("Label_Name").Text = WithValue($"K_Shop_{money}_Offer_Info", amount);
        return item.Active ? 1 : 0;
    }

    static string WithValue(string key, int value) => Texts.Get(key).Replace("$value", $"{value}");
}
