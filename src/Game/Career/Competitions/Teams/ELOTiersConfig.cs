namespace Game.Career.Competitions;

/// <summary>The tuning of all levels, the top first, and a preview of how ratings would move between two sides.</summary>
public sealed class ELOTiersConfig
{
    const int LowestElo = 100, HighestElo = 4000;

    public List<ELOTier> Tiers { get; set; } = [];

    public int eloA = 500, eloB = 500, kFactor = 50;
    /// <summary>A side that is better by this much is expected to win ten times as often.</summary>
    public int distance = 3000;

    /// <summary>What a victory, a draw and a defeat would change for side A.</summary>
    public (int Win, int Draw, int Loss) Simulate(bool randomize)
    {
        if (randomize) RandomizeElos();
        return (Simulate(1), Simulate(0), Simulate(-1));
    }

    /// <summary>1 is a victory, -1 a defeat, and all else a draw.</summary>
    public int Simulate(int score)
    {
        var result = score switch { 1 => 1, -1 => 0, _ => 0.5 };
        return (int)((result - GetExpectedScore(eloA, eloB, distance)) * kFactor);
    }

    public void RandomizeElos() => (eloA, eloB) = ((int)Dice.Between(LowestElo, HighestElo), (int)Dice.Between(LowestElo, HighestElo));

    /// <summary>From 0 to 1.</summary>
    public static double GetExpectedScore(int a, int b, float distance) => 1 / (Math.Pow(10, (b - a) / distance) + 1);
}
