namespace Game.Ui.Economy;

/// <summary>All about one card, with the keys to compare, use and upgrade it.</summary>
public sealed class CardDetailsPanel : Component
{
    [Child("Rays")] readonly Picture rays = null!;
    [Child("Label_Item")] readonly Label title = null!;
    [Child("Container_Card")] readonly Widget cardHost = null!;
    [Child("Card_Data/Label_Rarity")] readonly Label rarity = null!;
    [Child("Card_Data/Label_Type")] readonly Label type = null!;
    [Child("Card_Data/Label_ItemDescription")] readonly Label description = null!;
    [Child("Container_Base/Button_Close")] readonly Button close = null!;
    [Child("Container_Base/Button_Compare")] readonly Button compare = null!;
    [Child("Container_Base/Button_Use")] readonly Button use = null!;
    [Child("Container_Base/Button_Upgrade")] readonly Button upgrade = null!;
    [Child("Container_Base/Container_UpgradeGives")] readonly Widget experience = null!;
    [Child("Room_Keys")] readonly Widget roomForKeys = null!;

    InventoryCardConfigurer owner = null!;

    CardBase Card => owner.CardData;
    static InventoryManager Inventory => InventoryManager.Instance;

    public static CardDetailsPanel Open(InventoryCardConfigurer owner)
    {
        var panel = CardDesk.OpenOverMenu<CardDetailsPanel>("Panel_CardDetails");
        panel.owner = owner;
        panel.Fill();
        return panel;
    }

    /// <summary>Lambdas of the panel, not the owner's methods: those would drop out when a redraw destroys the owner.</summary>
    protected override void Created()
    {
        close.Tapped += () => owner.OnClickClose();
        compare.Tapped += () => owner.ShowComparationPanel();
        use.Tapped += () => owner.OnClickEquip();
        upgrade.Tapped += () => owner.OnClickLevelUp();
    }

    /// <summary>When it opens, and again when its card was read anew.</summary>
    public void Fill()
    {
        cardHost.Clear();
        FillDetailsBaseInfo();
        new CardValues(Object, Card, Card.ListedSkills).Show(withGains: Card.ReadyForNextLevel);
        ConfigDetailsButtons();
        experience.Active = Card.ReadyForNextLevel && owner.IsOfTrainingTab;
        experience.Find<Label>("Label_XP_Upgrade").Text = Card.UpgradeExperienceText;
    }

    void FillDetailsBaseInfo()
    {
        rays.Source = CardWords.RaysOf(Card.CardRarity);
        title.Key = Card.TitleKey;
        InventoryCardConfigurer.Make(cardHost, Card).SetDetailsConfig(Card, updateListener: false);
        rarity.Key = $"K_{Card.CardRarity}";
        type.Key = $"K_{Card.CardType}";
        description.Text = Card.Description ?? "";
        Find($"Card_Data/Rarity_{Card.CardRarity}").Active = true;
    }

    public void ConfigDetailsButtons()
    {
        compare.Active = PopUpCardCompare.CanCompare(Card);
        upgrade.Active = Inventory.IsUnlocked(Card);
        use.Active = upgrade.Active && !Inventory.IsEquipped(Card);
        roomForKeys.Active = compare.Active || upgrade.Active;
        UpgradeKey.Show(upgrade, Card);
    }
}
