namespace Game.Online.Records;

/// <summary>The answer with the player's own friend code.</summary>
public sealed class FriendCodeAPIMessage : KamunoAPIBaseMessage
{
    public FriendCode FriendCode { get; private set; } = null!;

    protected override void Take(Fields answer) => FriendCode = new(answer.IsObject ? answer["friendcode"].TextOrNone : null);
}
