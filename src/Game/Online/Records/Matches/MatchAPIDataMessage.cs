namespace Game.Online.Records;

/// <summary>The answer with a match of the older protocol.</summary>
public sealed class MatchAPIDataMessage : KamunoAPIBaseMessage
{
    public Match Match { get; private set; } = null!;

    protected override void Take(Fields answer) => Match = new(answer.MustBeObject());
}
