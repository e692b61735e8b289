namespace Game.Online.Records;

/// <summary>The answer with the top of a ranking, this week's and last week's.</summary>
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
