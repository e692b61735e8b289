using System.Text.Json;

namespace Game.Online.Records;

/// <summary>A rung of the online ladder. The highest has no next league, the lowest no previous one: those texts are empty.</summary>
public sealed record League(
    string Id, int Index, string Name, string IconName, string NextLeagueId, string PreviousLeagueId, int PointsToAscend, int PointsToStay)
{
    public static League Of(Fields json) => new(json["id"].Text, json["order"].Whole, json["name"].Text, json["icon"].Text,
        json["nextleague"].Text, json["previousleague"].Text, json["pointstoascend"].Whole, json["pointstostay"].Whole);
}

public record Reward(string Id, string Name, int Quantity);

/// <summary>What those get who end a week between two positions of a league.</summary>
public sealed record LeagueReward(string Id, string Name, int Quantity, int FromPosition, int ToPosition, string LeagueId)
    : Reward(Id, Name, Quantity)
{
    public static LeagueReward Of(Fields json) => new(json["id"].Text, json["name"].Text, json["quantity"].Whole,
        json["fromposition"].Whole, json["toposition"].Whole, json["league"].Text);
}

/// <summary>A member of a league.</summary>
public sealed record User(string? Id, string? Name, string? Platform);

public sealed class LeaguesAPIDataMessage : KamunoAPIBaseMessage
{
    public Dictionary<string, League> Leagues { get; } = [];

    protected override void Take(Fields answer)
    {
        Debugger.Log("JSON", $"LeaguesAPIDataMessage:{OriginalData}");
        foreach (var league in answer.Items.Select(League.Of))
            if (!Leagues.TryAdd(league.Id, league)) throw new JsonException($"the league {league.Id} is named twice");
    }
}

public sealed class RewardsAPIDataMessage : KamunoAPIBaseMessage
{
    /// <summary>For each league, from the first position down.</summary>
    public Dictionary<string, List<LeagueReward>> Rewards { get; private set; } = [];

    protected override void Take(Fields answer) => Rewards = answer.Items.Select(LeagueReward.Of).GroupBy(reward => reward.LeagueId)
        .ToDictionary(league => league.Key, league => league.OrderBy(reward => reward.FromPosition).ToList());
}

public sealed class UsersAPIDataMessage : KamunoAPIBaseMessage
{
    public List<User> UsersList { get; private set; } = [];

    protected override void Take(Fields answer) => UsersList =
        [.. answer.MustBeArray().Items.Select(user =>
            new User(user["id"].TextOrNone, user["name"].TextOrNone, user["platform"].TextOrNone))];
}
