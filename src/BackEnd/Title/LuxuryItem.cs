namespace BackEnd;

/// <summary>What the rules need to know of a luxury item.</summary>
sealed class LuxuryItem
{
    /// <summary>Coin prices of luxury are written in this many coins.</summary>
    const int CoinsScale = 50;

    public string Name { get; set; } = "";
    public int Price { get; set; }
    public bool NeedGems { get; set; }
    /// <summary>Minutes that it takes off the wait for energy.</summary>
    public int Energy { get; set; }

    public int FullPrice => NeedGems ? Price : Price * CoinsScale;
    /// <summary>Of an item that is worn out.</summary>
    public int DearestRepair => (int)MathF.Round(FullPrice * TitleData.Number("SHOP_REPAIR_PRICE_MULTIPLIER"));
}
