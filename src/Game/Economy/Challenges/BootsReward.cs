namespace Game.Economy;

/// <summary>
/// Boots as a prize. A shop may sell the same boots in several levels, as "Boots_Rare_02_L7"; then the prize follows the player's level.
/// </summary>
public static class BootsReward
{
    const int HighestLevelLookedFor = 19;

    public static string AtLevel(string boots, int level) => FormattableString.Invariant($"{boots}_L{level}");

    /// <summary>The account can give only what the shop knows. Boots that have no levels there are given as the plain card.</summary>
    public static string IfSold(string levelled, string plain) => IsSold(levelled) ? levelled : plain;

    /// <summary>Of the levels that are sold, the one nearest to the player's, the lower one on a tie. His own if none is sold.</summary>
    public static string Nearest(string boots, int playerLevel, Predicate<string> isSold) => AtLevel(boots, Enumerable
        .Range(0, Math.Max(playerLevel, HighestLevelLookedFor) + 1).Where(level => isSold(AtLevel(boots, level)))
        .OrderBy(level => Math.Abs(level - playerLevel)).FirstOrDefault(playerLevel));

    public static bool IsSold(string name) => ShopMNG.Instance.GetAllComprables().ContainsKey(name);
}
