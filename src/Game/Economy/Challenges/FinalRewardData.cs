using static Game.Economy.ChallengeData;
using static Game.Economy.ChallengeData.RewardType;

namespace Game.Economy;

/// <summary>A pack of rewards for winning every stage. Two with the same things are equal, in whatever order.</summary>
public sealed class FinalRewardData : IEquatable<FinalRewardData>
{
    static readonly RewardType[] types = [AGENT, ENERGY, BOOTS, LUXURY, TRAINER, TATTOO, GEMS];

    public FinalRewardData(Fields node)
    {
        foreach (var type in types.Where(type => node[$"{type}"].IsArray))
            Data[type] = [.. node[$"{type}"].Items.Select(item => item.Text).Distinct()];
    }

    public OrderedDictionary<RewardType, string[]> Data { get; } = [];
    public IEnumerable<(RewardType Type, string Name)> Items => Data.SelectMany(entry => entry.Value.Select(name => (entry.Key, name)));

    public int CountRewards() => Items.Count();
    public string GetCurrentRewardCode() => string.Join(';', Items.Select(item => ChallengeRewards.GiftOf(item.Type, item.Name)));

    public bool Equals(FinalRewardData? other) => other is not null && Items.ToHashSet().SetEquals(other.Items);
    public override bool Equals(object? other) => Equals(other as FinalRewardData);
    public override int GetHashCode() => CountRewards();
    public override string ToString() => $"{{{string.Join(", ", Data.Select(pair => $"{pair.Key} : [{string.Join(", ", pair.Value)}]"))}}}";
}
