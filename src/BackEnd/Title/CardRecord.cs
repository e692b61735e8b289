namespace BackEnd;

/// <summary>A card of the game: what raising it needs and earns, from level 2 on.</summary>
sealed record CardRecord(string Id, string Type, string Rarity, int UnlockLevel, int MaxLevel, int[] Copies, int[] Coins,
    int[] Experience)
{
    public string Class => $"{Rarity}Card";

    /// <summary>What the first copy of a shop period costs.</summary>
    public int Price => TitleData.Whole(Rarity switch
    {
        "Common" => "COMMON_CARD_PRICE",
        "Rare" => "RARE_CARD_PRICE",
        _ => "EPIC_CARD_PRICE"
    });

    /// <summary>How many copies the shop sells in a period.</summary>
    public int PurchaseLimit => (int)TitleData.Numbers("CARD_PURCHASE_LIMITS")[Array.IndexOf(CardDatabase.Rarities, Rarity)];

    /// <summary>So many copies raise it from a level to the highest.</summary>
    public int CopiesFrom(int level) => Copies.Take(MaxLevel - 1).Skip(level - 1).Sum();

    /// <summary>Each copy of a period costs one base price more than the one before.</summary>
    public int PriceOf(int amount, int bought) => Price * (amount * (bought + 1) + amount * (amount - 1) / 2);
}
