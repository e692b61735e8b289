namespace Game.Economy;

/// <summary>A box with cards, coins and gems: what it promises and, once opened, what it gave. The account decides the contents.</summary>
public sealed class BoxBase : Item
{
    /// <summary>A box's coins differ from the base reward by at most this part.</summary>
    public const float COINS_REWARD_RANGE_MULTIPLIER = 0.15f;
    const int NotDecided = -1;

    int m_rewardedCoins = NotDecided;

    /// <summary>The player's level that the box was made for.</summary>
    public int Level { get; set; }
    public BoxTypes BoxType { get; set; }
    public int TotalCards { get; set; }
    public int BaseCoinReward { get; set; }
    public Dictionary<CardRarity, int> GuaranteedCards { get; set; } = [];
    /// <summary>In percent.</summary>
    public Dictionary<CardRarity, float> RarityChances { get; set; } = [];
    public int RewardedGems { get; set; }
    public Dictionary<CardBase, int> RewardedCards { get; set; } = [];
    public Dictionary<CardBase, int> CardsBeforeReward { get; set; } = [];

    public int MinCoins => (int)MathF.Round(BaseCoinReward * (1 - COINS_REWARD_RANGE_MULTIPLIER));
    public int MaxCoins => (int)MathF.Round(BaseCoinReward * (1 + COINS_REWARD_RANGE_MULTIPLIER));
    public int GuaranteedRare => GuaranteedCards.GetValueOrDefault(CardRarity.Rare);
    public int GuaranteedEpic => GuaranteedCards.GetValueOrDefault(CardRarity.Epic);
    public int GuaranteedLegendary => GuaranteedCards.GetValueOrDefault(CardRarity.Legendary);

    /// <summary>Drawn once when nobody has decided it.</summary>
    public int RewardedCoins
    {
        get => m_rewardedCoins == NotDecided ? m_rewardedCoins = Dice.Whole(MinCoins, MaxCoins + 1) : m_rewardedCoins;
        set => m_rewardedCoins = value;
    }

    public BoxBase(string id) : base(id, 0, needGems: false) { }

    public BoxBase(string id, int level, BoxTypes boxType, int price, int totalCards, int coinReward,
        Dictionary<CardRarity, int> guaranteedCards, Dictionary<CardRarity, float> rarityChances) : base(id, price, needGems: true)
    {
        Level = level;
        TotalCards = totalCards;
        BaseCoinReward = coinReward;
        GuaranteedCards = guaranteedCards;
        RarityChances = rarityChances;
        UpdateType(boxType);
    }

    /// <summary>The type gives the box its picture and name.</summary>
    public void UpdateType(BoxTypes newType)
    {
        BoxType = newType;
        SpriteName = $"Spr_Box_{(newType == BoxTypes.Tutorial ? BoxTypes.Silver : newType)}";
        DisplayName = $"K_Box_{newType}_Name";
    }

    /// <summary>Whether a card of the box is of this rarity: always when some are guaranteed, else by chance.</summary>
    public bool CheckRarityChances(CardRarity rarity) =>
        GuaranteedCards.GetValueOrDefault(rarity) > 0 || Dice.Between(0, 100) < RarityChances.GetValueOrDefault(rarity);

    /// <summary>Draws a card's rarity. The rarest is tried first, each with a draw of its own.</summary>
    public CardRarity GetNextRarity() =>
        new[] { CardRarity.Legendary, CardRarity.Epic, CardRarity.Rare }.FirstOrDefault(CheckRarityChances, CardRarity.Common);
}
