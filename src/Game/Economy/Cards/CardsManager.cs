namespace Game.Economy;

/// <summary>All cards of the game. The cards that the player owns are these same objects.</summary>
public sealed partial class CardsManager : Component, ISingle
{
    readonly Dictionary<string, CardBase> m_allCardsDictionary = [];
    readonly Dictionary<CardRarity, List<CardBase>> m_cardsByRarity = Enum.GetValues<CardRarity>()
        .ToDictionary(rarity => rarity, rarity => new List<CardBase>());
    readonly Dictionary<CardRarity, int[]> m_experience = [];

    /// <summary>
    /// The time stamp (UTC) of the box that is being opened, and of those that last filled each slot with a card by themselves.
    /// </summary>
    public static string CurrentBoxTimestamp = "", TrainerEquippedBoxTimestamp = "", AgentEquippedBoxTimestamp = "",
        AttackEquippedBoxTimestamp = "", DefenseEquippedBoxTimestamp = "";

    public Dictionary<string, CardBase> CardsDictionary => m_allCardsDictionary;
    public bool CardsLoaded { get; private set; }
    public int TotalCards => m_allCardsDictionary.Count;

    protected override void Created()
    {
        LoadCards();
        ZVValues.OnConfigLoadedCallback += TakePrices;
    }

    /// <summary>The cards are there before the title data is.</summary>
    void TakePrices()
    {
        foreach (var card in m_allCardsDictionary.Values)
        {
            (card.OriginalPrice, card.MaxPurchases) = (GetPriceByRarity(card.CardRarity), GetMaxPurchasesByRarity(card.CardRarity));
            card.UpdateIncreasingPrice();
        }
    }

    /// <summary>The catalogue's own card, or a copy of it.</summary>
    public CardBase? GetCardByID(string id, bool clone = false)
    {
        if (m_allCardsDictionary.TryGetValue(id, out var card)) return clone ? (CardBase)card.Clone() : card;
        Log.Write("SHOP", $"{id} DOES NOT EXITS");
        return null;
    }

    /// <summary>A card that a player of this level can have. Null when there is no such card.</summary>
    public CardBase? GetRandomCard(CardRarity rarity) =>
        m_cardsByRarity[rarity].FindAll(card => card.UnlockLevel <= PlayerMNG.Instance.getLevel()) is { Count: > 0 } available
            ? Dice.Pick(available)
            : null;

    /// <summary>In coins.</summary>
    public static int GetPriceByRarity(CardRarity rarity) => rarity switch
    {
        CardRarity.Common => ZVValues.COMMON_CARD_PRICE,
        CardRarity.Rare => ZVValues.RARE_CARD_PRICE,
        CardRarity.Epic or CardRarity.Legendary => ZVValues.EPIC_CARD_PRICE,
        _ => 1
    };

    /// <summary>How many copies the shop sells in a day.</summary>
    public static int GetMaxPurchasesByRarity(CardRarity rarity) => ZVValues.CARD_PURCHASE_LIMITS[(int)rarity];

    public void OrderCardsByLevel(List<CardBase> cards) =>
        cards.Sort((a, b) => (a.CurrentLevel, a.CardRarity).CompareTo((b.CurrentLevel, b.CardRarity)));

    public void OrderCardsByType(List<CardBase> cards) =>
        cards.Sort((a, b) => (a.CardType, a.CurrentLevel).CompareTo((b.CardType, b.CurrentLevel)));

    public void OrderCardsByRarity(List<CardBase> cards) =>
        cards.Sort((a, b) => (a.CardRarity, a.CurrentLevel).CompareTo((b.CardRarity, b.CurrentLevel)));

    /// <summary>The player's experience for raising a card. 0 stands for the way to level 2.</summary>
    public int GetExpUpgradeReward(CardRarity rarity, int index)
    {
        // In the tutorial an upgrade always completes a level.
        if (TutorialManager.Instance is { PlayingTutorial: true, CurrentStep: not TutorialSteps.Negotiation })
            return PlayerMNG.Instance.getMaxExperience() - PlayerMNG.Instance.getExperience();
        return m_experience[rarity].ElementAtOrDefault(index);
    }

    /// <summary>The template for a card's picture. Tactics look alike in all rarities.</summary>
    public string GetCardPrefab(CardBase card, bool disabled)
    {
        if (disabled) return $"Prefab{card.CardType}Locked";
        return $"Prefab{card.CardType}{(card.IsTactic ? CardRarity.Epic : card.CardRarity)}";
    }

    /// <summary>Pays for copies of a card in the shop and hands them over.</summary>
    public void PurchaseCard(string cardID, int amount)
    {
        var card = ShopMNG.Instance.GetComprableCards()[cardID];
        PlayerMNG.Instance.Spend(card.NeedGems ? card.Price : card.GetPackPurchasePrice(amount), card.NeedGems);
        InventoryManager.Instance.ObtainCard(card, amount);
    }
}
