namespace Game.Online.Records;

/// <summary>The answer with the weekly prizes of all leagues.</summary>
public sealed class RewardsAPIDataMessage : KamunoAPIBaseMessage
{
    /// <summary>For each league, from the first position down.</summary>
    public Dictionary<string, List<LeagueReward>> Rewards { get; private set; } = [];

    protected override void Take(Fields answer) => Rewards = answer.Items.Select(LeagueReward.Of).GroupBy(reward => reward.LeagueId)
        .ToDictionary(league => league.Key, league => league.OrderBy(reward => reward.FromPosition).ToList());
}
