namespace BackEnd;

/// <summary>A box for players of one level. Guaranteed cards and chances in percent go by rarity.</summary>
sealed record BoxRecord(string Id, string Type, int Level, int Cards, int Coins, int Gems, Dictionary<string, int> Guaranteed,
    Dictionary<string, float> Chances);
