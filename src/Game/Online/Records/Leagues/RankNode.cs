namespace Game.Online.Records;

/// <summary>One entry of a ranking.</summary>
/// <param name="Profile">The player's profile on the game server.</param>
public sealed record RankNode(string? Profile, string? Name, string? ClubName, int NationId, int Points, int Position, string LeagueId)
{
    public static RankNode Of(Fields json) => new(json["profile"].TextOrNone, json["name"].TextOrNone, json["clubname"].TextOrNone,
        json["ingamecountry"].Whole, json["points"].Whole, json["position"].Whole, json["leagueid"].Text);
}
