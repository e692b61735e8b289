namespace Game.Online.Records;

/// <summary>What those get who end a week between two positions of a league.</summary>
public sealed record LeagueReward(string Id, string Name, int Quantity, int FromPosition, int ToPosition, string LeagueId)
    : Reward(Id, Name, Quantity)
{
    public static LeagueReward Of(Fields json) => new(json["id"].Text, json["name"].Text, json["quantity"].Whole,
        json["fromposition"].Whole, json["toposition"].Whole, json["league"].Text);
}
