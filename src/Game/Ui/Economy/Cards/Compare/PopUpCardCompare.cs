namespace Game.Ui.Economy;

/// <summary>A card beside the one of its kind that is in use. The choice between them counts when the popup closes.</summary>
public sealed class PopUpCardCompare : Component
{
    [Child("Label_Card_Name_Equiped")] readonly Label equippedName = null!;
    [Child("Label_Card_Name_Compared")] readonly Label comparedName = null!;
    [Child("Container_Card_Equiped")] readonly Widget equippedHost = null!;
    [Child("Container_Card_Compared")] readonly Widget comparedHost = null!;
    [Child("Grid")] readonly Widget grid = null!;
    [Child("Container_Base/Button_Equiped")] readonly Widget equippedKeys = null!;
    [Child("Container_Base/Button_Compared")] readonly Widget comparedKeys = null!;
    [Child("Container_Base/Button_Close")] readonly Button close = null!;
    [Child("Room_Upgrade")] readonly Widget roomForUpgrade = null!;

    CardBase m_compared = null!, m_equipped = null!, equippingCard = null!;
    InventoryCardConfigurer cardCompareIns = null!, cardEquippedIns = null!;

    /// <summary>For the panel of details that may lie under this popup.</summary>
    public Signal Closed = new(), Upgrading = new();

    static InventoryManager Inventory => InventoryManager.Instance;

    /// <summary>Whether another card of its kind is equipped to compare it with. Tactics are never compared.</summary>
    public static bool CanCompare(CardBase card) =>
        !card.IsTactic && !Inventory.IsEquipped(card) && Inventory.Equipped(card.CardType) is not null;

    public static PopUpCardCompare Open()
    {
        var page = Menu_Production_LS.Instance.InventoryGUI;
        page.PopUpCompare.OrNone()?.OnButtonClose();
        return page.PopUpCompare = CardDesk.OpenOverMenu<PopUpCardCompare>("Panel_CardCompare");
    }

    protected override void Created() => close.Tapped += OnButtonClose;

    /// <param name="orgEquipped">Without one, the card of the same kind that is in use.</param>
    public void Init(CardBase comparedCard, CardBase? orgEquipped)
    {
        m_compared = comparedCard;
        equippingCard = m_equipped = orgEquipped ?? Inventory.Equipped(comparedCard.CardType)!;
        cardCompareIns = InventoryCardConfigurer.Make(comparedHost, m_compared);
        cardEquippedIns = InventoryCardConfigurer.Make(equippedHost, m_equipped);
        cardCompareIns.SetDetailsConfig(m_compared, updateListener: false);
        cardEquippedIns.SetDetailsConfig(m_equipped, updateListener: false);
        ConfigureButtons(m_compared, m_equipped);
        if (m_compared.CardType == CardTypes.Agent) ConfigureAgents(m_compared, m_equipped);
        else ConfigureSkills(m_compared, m_equipped);
    }

    public void ConfigureButtons(CardBase comparedCard, CardBase equippedCard)
    {
        UpdateEquippedButtons();
        (comparedName.Key, equippedName.Key) = (comparedCard.TitleKey, equippedCard.TitleKey);
        ShowUpgrade(equippedKeys, compared: false, equippedCard);
        ShowUpgrade(comparedKeys, compared: true, comparedCard);
        roomForUpgrade.Active = comparedCard.ReadyForNextLevel || equippedCard.ReadyForNextLevel;
    }

    void ShowUpgrade(Widget side, bool compared, CardBase card)
    {
        var (key, experience) = (side.Find<Button>("Button_Upgrade"), side.Find("Container_UpgradeGives"));
        key.Active = experience.Active = card.ReadyForNextLevel;
        key.Tapped.Set(() => Upgrade(compared, card));
        UpgradeKey.Show(key, card);
        experience.Find<Label>("Label_XP_Upgrade").Text = card.UpgradeExperienceText;
    }

    public void UpdateEquippedButtons()
    {
        ShowUse(equippedKeys, equippedHost, m_equipped);
        ShowUse(comparedKeys, comparedHost, m_compared);
    }

    void ShowUse(Widget side, Widget host, CardBase card)
    {
        var (key, isChosen) = (side.Find<Button>("Button_Use"), card == equippingCard);
        key.Enabled = !isChosen && Inventory.IsUnlocked(card);
        key.Selected = isChosen;
        key.Tapped.Set(() => Equip(card));
        (key.Find("Base").Active, key.Find("Disabled").Active) = (key.Enabled, !key.Enabled);
        key.Find<Label>("Label").Key = isChosen ? "K_Equipped" : "K_Equip";
        Find($"Light_{host.Name}").Active = isChosen;
    }

    /// <summary>Agents strengthen no tactic, so they have only the rows of their bonuses.</summary>
    public void ConfigureAgents(CardBase comparedCard, CardBase equippedCard) => AddSkillRows(comparedCard, equippedCard);

    void AddSkillRows(CardBase comparedCard, CardBase equippedCard)
    {
        foreach (var skill in comparedCard.ListedSkills)
            grid.Add<CompareSkillRow>("Row_CompareSkill").Init(skill, comparedCard, equippedCard);
    }

    public void ConfigureSkills(CardBase comparedCard, CardBase equippedCard)
    {
        AddSkillRows(comparedCard, equippedCard);
        var tactics = Math.Max(comparedCard.BoostedTactics.Count(), equippedCard.BoostedTactics.Count());
        for (var id = 0; id < tactics; id++) grid.Add<CompareTacticRow>("Row_CompareTactic").Init(id, comparedCard, equippedCard);
    }

    public void Equip(CardBase card)
    {
        equippingCard = card;
        UpdateEquippedButtons();
    }

    public void Upgrade(bool compared, CardBase card) => CardDesk.SellUpgrade(card, isTutorial: false, () =>
    {
        Upgrading.Raise();
        (compared ? cardCompareIns : cardEquippedIns).ShowLevelUp();
        OnButtonClose();
    });

    public void OnButtonClose()
    {
        if (IsDestroyed) return;
        Menu_Production_LS.Instance.InventoryGUI.PopUpCompare = null;
        Object.Destroy();
        if (equippingCard != m_equipped)
            Inventory.EquipCard(equippingCard.ID, notify: true, save: true, syncWithPlayfab: true, onSuccess: null);
        Closed.Raise();
    }
}
