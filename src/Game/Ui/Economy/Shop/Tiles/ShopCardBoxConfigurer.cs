namespace Game.Ui.Economy;

/// <summary>The tile of a card of the day or of a box. Its key opens the panel in which the thing is bought.</summary>
public sealed class ShopCardBoxConfigurer : Component
{
    const string PriceLabel = "Button_Buy/Button_On/Label_Price";

    CardBase m_cardData = null!;
    BoxBase m_boxData = null!;
    ShopGUI m_associatedShop = null!;
    SceneObject m_activeContainer = null!;

    Button Buy => m_activeContainer.Find<Button>("Button_Buy");

    public void SetCardConfig(CardBase cardRef, ShopGUI associatedShopRef, bool enabled)
    {
        m_cardData = cardRef;
        Show("Card", cardRef.DisplayName, associatedShopRef);
        foreach (var rarity in Enum.GetValues<CardRarity>())
            m_activeContainer.FindOrNone($"Rarity_{rarity}")?.Active = rarity == cardRef.CardRarity;

        var host = m_activeContainer.Find("Item");
        host.Clear();
        var face = InventoryCardConfigurer.Make(host, cardRef, locked: !enabled);
        (Buy.Find("Button_On").Active, Buy.Find("Button_Off").Active) = (enabled, !enabled);
        Buy.TakesTouches = enabled ? null : false;
        if (enabled)
        {
            face.SetConfig(cardRef, null);
            UpdatePrice();
            Buy.Tapped.Set(ShowCardPurchasePanel);
            // A purchase that the account refuses takes its raised price back with it.
            InventoryManager.Instance.OnCardObtainedCallback += UpdatePrice;
        }
        else
        {
            face.SetDisabledConfig(cardRef);
            Buy.Find<Label>("Button_Off/Label_Price").Text = "--";
            Buy.Tapped.Clear();
        }
    }

    public void SetBoxConfig(BoxBase boxRef, ShopGUI associatedShopRef)
    {
        m_boxData = boxRef;
        Show("Box", boxRef.DisplayName, associatedShopRef);
        m_activeContainer.Find<Label>("Label_Level").Text = CardWords.LevelText(boxRef.Level);
        m_activeContainer.Find<Picture>("Item/Sprite_Box").Source = boxRef.SpriteName!;
        m_activeContainer.Find<Picture>("Ground").Source = $"Burst_{GroundOf(boxRef.BoxType)} cover";
        m_activeContainer.Find<Label>(PriceLabel).Number = boxRef.Price;
        Buy.Tapped.Set(ShowBoxPurchasePanel);
    }

    static CardRarity GroundOf(BoxTypes box) => box switch
    {
        BoxTypes.Super => CardRarity.Legendary,
        BoxTypes.Magic => CardRarity.Epic,
        _ => CardRarity.Rare,
    };

    void Show(string kind, string name, ShopGUI shop)
    {
        (m_activeContainer, m_associatedShop) = (Object.ShowOnly(kind, "Card", "Box"), shop);
        m_activeContainer.Find<Label>("Label_Name").Text = name;
    }

    public void ShowCardPurchasePanel()
    {
        var panel = m_associatedShop.InFront(CardPurchaseGUI.Open());
        panel.SetConfig(m_cardData);
        panel.Find<Button>("Container_Base/Button_Close").Tapped += UpdatePrice;
    }

    public void ShowBoxPurchasePanel() => m_associatedShop.InFront(BoxPurchaseGUI.Open())
        .SetConfig(m_boxData, fromBoxSlot: false, BoxSlotsMNG.SlotState.UNLOCKED, slotIndex: -1, thereIsUnlockedBox: false);

    /// <summary>Each copy makes the next one dearer.</summary>
    public void UpdatePrice() => m_activeContainer.Find<Label>(PriceLabel).Number = m_cardData.Price;

    public void DisableButton() => Buy.Enabled = false;
}
