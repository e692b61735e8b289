namespace Game.Minigames;

/// <summary>The amounts that can be bet.</summary>
public static class BetLadder
{
    const int UsualUnit = 50;

    static readonly int[] levels = [1, 2, 5, 7, 10, 15, 25, 50];

    /// <summary>The smallest bet, in coins.</summary>
    public static int Unit => ShopMNG.Instance.CoinsScale is > 0 and var scale ? scale : UsualUnit;

    /// <summary>The bet so many rungs higher. None beyond the ends, or from a bet that is on no rung.</summary>
    /// <param name="unit">The coins of the lowest rung.</param>
    public static int? Next(int bet, int rungs, int unit)
    {
        var rung = Array.IndexOf(levels, bet / unit);
        return rung < 0 || rung + rungs < 0 || rung + rungs >= levels.Length ? null : levels[rung + rungs] * unit;
    }
}
