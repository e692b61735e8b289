namespace Game.Online.Records;

/// <summary>One entry of a ranking.</summary>
/// <param name="Profile">The player's profile on the game server.</param>
public sealed record RankNode(string? Profile, string? Name, string? ClubName, int NationId, int Points, int Position, string LeagueId)
{
    public static RankNode Of(Fields json) => new(json["profile"].TextOrNone, json["name"].TextOrNone, json["clubname"].TextOrNone,
        json["ingamecountry"].Whole, json["points"].Whole, json["position"].Whole, json["leagueid"].Text);
}

/// <summary>One entry of a week that is over.</summary>
public sealed record HistoricRankNode(
    string LeagueId, string LeagueName, int LeaguePosition, int LeaguePoints, string PlayerName, string ClubName, int NationId)
{
    public static HistoricRankNode Of(Fields json) => new(json["leagueid"].Text, json["leaguename"].Text, json["leagueposition"].Whole,
        json["leaguepoints"].Whole, json["playername"].Text, json["clubname"].Text, json["ingamecountry"].Whole);
}

public sealed class RankingAPIDataMessage : KamunoAPIBaseMessage
{
    public List<RankNode> Rank { get; private set; } = [];
    public List<HistoricRankNode> HistoricRank { get; private set; } = [];

    protected override void Take(Fields answer)
    {
        Rank = [.. answer.MustBeObject()["data"].Items.Select(RankNode.Of)];
        HistoricRank = [.. answer["historic"].Items.Select(HistoricRankNode.Of)];
    }
}

public sealed class MyRankingAPIDataMessage : KamunoAPIBaseMessage
{
    public RankNode Rank { get; private set; } = null!;

    protected override void Take(Fields answer) => Rank = RankNode.Of(answer.MustBeObject());
}
