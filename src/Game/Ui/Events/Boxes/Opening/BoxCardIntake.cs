namespace Game.Ui.Events;

/// <summary>Takes the cards of one opening into the collection, and remembers those that will fill an empty slot.</summary>
sealed class BoxCardIntake
{
    readonly Dictionary<CardTypes, string> toAutoEquip = [];
    bool isFinished;

    /// <summary>The show does not wait for the account's answer.</summary>
    public void Take(CardBase card, int copies, bool lastOne) => PlayfabManager.Instance.ConsumeBoxCard(card, () =>
    {
        InventoryManager.Instance.ObtainCardForReward(card, copies, () =>
        {
            if (CardShouldBeEquipped(card)) toAutoEquip[card.CardType] = card.ID;
        });
        if (isFinished) Equip();
        if (lastOne) ReadAccount();
    });

    /// <summary>Never boots. A slot that this same opening has filled gives way to a rarer card.</summary>
    public static bool CardShouldBeEquipped(CardBase card)
    {
        if (card.CardType == CardTypes.Boots) return false;
        ref var stamp = ref StampOf(card.CardType);
        if (InventoryManager.Instance.Equipped(card.CardType) is { } equipped)
            return stamp == CardsManager.CurrentBoxTimestamp && equipped.CardRarity < card.CardRarity;
        stamp = CardsManager.CurrentBoxTimestamp;
        return true;
    }

    static ref string StampOf(CardTypes slot)
    {
        switch (slot)
        {
            case CardTypes.Trainer: return ref CardsManager.TrainerEquippedBoxTimestamp;
            case CardTypes.Agent: return ref CardsManager.AgentEquippedBoxTimestamp;
            case CardTypes.AttackTactic: return ref CardsManager.AttackEquippedBoxTimestamp;
            case CardTypes.DefenseTactic: return ref CardsManager.DefenseEquippedBoxTimestamp;
            default: throw new ArgumentOutOfRangeException(nameof(slot), slot, "no box fills this slot");
        }
    }

    /// <summary>Reads the account in any case: the last card's answer may not have come.</summary>
    public void Finish()
    {
        isFinished = true;
        Equip();
        ReadAccount();
    }

    /// <summary>The agent first.</summary>
    void Equip()
    {
        foreach (var slot in Enum.GetValues<CardTypes>().Prepend(CardTypes.Agent))
            if (toAutoEquip.Remove(slot, out var id)) InventoryManager.Instance.AutoEquipCard(id);
    }

    static void ReadAccount()
    {
        PlayerMNG.Instance.FetchBoxes(null);
        PlayerMNG.Instance.FetchCurrencyStatus();
        PlayerMNG.Instance.FetchUserInventory(null, true);
    }
}
