using System.Globalization;

namespace Game.Economy;

/// <summary>One line of a table of fixed rewards.</summary>
public readonly record struct KamunoReward(float Coins, string? Type, string? Item);

/// <summary>Fixed rewards: list A for goals boxes, B for free ones. After its end a list goes on at the line with a star.</summary>
public static class Rewards
{
    public sealed record List(IReadOnlyList<KamunoReward> Entries, int LoopIndex);

    static List rewardsA = new([], 0), rewardsB = new([], 0);

    public static bool LoadData()
    {
        (rewardsA, rewardsB) = (Read("RewardsA"), Read("RewardsB"));
        return true;
    }

    static List Read(string name) => Parse(File.ReadAllText(Content.PathOf($"economy/{name}.txt")));

    public static List Parse(string text)
    {
        var lines = text.Split('\r', '\n');
        var entries = lines.Where(line => !line.Contains('*')).Select(line => line.Split(',')).Select(fields => new KamunoReward(
            float.TryParse(fields[0], CultureInfo.InvariantCulture, out var coins) ? coins : 0,
            fields.ElementAtOrDefault(1), fields.ElementAtOrDefault(2)));
        return new([.. entries], Math.Max(0, Array.FindLastIndex(lines, line => line.Contains('*'))));
    }

    public static KamunoReward GetRewardA(int index) =>
        rewardsA.Entries[index < rewardsA.Entries.Count ? index : RewardsMNG.Instance.slowCounter = rewardsA.LoopIndex];

    public static KamunoReward GetRewardB(int index) =>
        rewardsB.Entries[index < rewardsB.Entries.Count ? index : RewardsMNG.Instance.quickCounter = rewardsB.LoopIndex];
}
