namespace Game.Online.Records;

/// <summary>The answer with the player's own entry in a ranking.</summary>
public sealed class MyRankingAPIDataMessage : KamunoAPIBaseMessage
{
    public RankNode Rank { get; private set; } = null!;

    protected override void Take(Fields answer) => Rank = RankNode.Of(answer.MustBeObject());
}
