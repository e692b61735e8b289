namespace Game.Online.Records;

/// <summary>The answer to a gift code that was redeemed.</summary>
public sealed class GiftAPIMessage : KamunoAPIBaseMessage
{
    public GiftContent GiftContent { get; private set; } = null!;

    protected override void Take(Fields answer) => GiftContent = new(answer.MustBeObject()["contents"].TextOrNone);
}
