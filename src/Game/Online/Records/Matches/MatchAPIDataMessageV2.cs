namespace Game.Online.Records;

/// <summary>The answer with a match and all its plays.</summary>
public sealed class MatchAPIDataMessageV2 : KamunoAPIBaseMessage
{
    public MatchV2 Match { get; private set; } = new();

    protected override void Take(Fields answer) => Match = MatchV2.Of(answer.MustBeObject());
}
