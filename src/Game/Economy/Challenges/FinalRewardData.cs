using static Game.Economy.ChallengeData;
using static Game.Economy.ChallengeData.RewardType;

namespace Game.Economy;

/// <summary>A pack of rewards for winning every stage. Two with the same things are equal, in whatever order.</summary>
public sealed class FinalRewardData : IEquatable<FinalRewardData>
{
    /// <summary>The highest levels in which boots come: the first epic pair, common ones, and all others.</summary>
    const int FirstEpicBootsCap = 15, CommonBootsCap = 11, BootsCap = 20;

    /// <summary>What a pack can hold, in the order in which it is shown and given.</summary>
    public static readonly string[] RewardTypeStrings = ["AGENT", "ENERGY", "BOOTS", "LUXURY", "TRAINER", "TATTOO", "GEMS"];

    public FinalRewardData(Fields node)
    {
        foreach (var name in RewardTypeStrings.Where(name => node[name].IsArray))
            Data[ParseFromString(name)] = [.. node[name].Items.Select(item => item.Text).Distinct()];
    }

    public OrderedDictionary<RewardType, string[]> Data { get; } = [];
    public IEnumerable<(RewardType Type, string Name)> Items => Data.SelectMany(entry => entry.Value.Select(name => (entry.Key, name)));

    public int CountRewards() => Items.Count();
    public static RewardType ParseFromString(string name) => ParseMember<RewardType>(name);

    public string GetCurrentRewardCode() => string.Join(';', Items.Select(item =>
        ChallengeRewards.GiftOf(item.Type, item.Type == BOOTS ? BootsReward.IfSold(GetNameBootsReward(item.Name), item.Name) : item.Name)));

    /// <summary>The name of these boots at the player's level, as far as their rarity goes.</summary>
    public static string GetNameBootsReward(string name)
    {
        var cap = name.Contains("Epic") && name.Contains('1') ? FirstEpicBootsCap : name.Contains("Common") ? CommonBootsCap : BootsCap;
        return BootsReward.AtLevel(name, Math.Min(PlayerMNG.Instance.getLevel(), cap));
    }

    public static string ToStringArray(IEnumerable<FinalRewardData> list) => $"[{string.Join(", ", list)}]";

    public bool Equals(FinalRewardData? other) => other is not null && Items.ToHashSet().SetEquals(other.Items);
    public override bool Equals(object? other) => Equals(other as FinalRewardData);
    public override int GetHashCode() => CountRewards();
    public override string ToString() => $"{{{string.Join(", ", Data.Select(pair => $"{pair.Key} : [{string.Join(", ", pair.Value)}]"))}}}";
}
