/*
 * Reads friends, friend codes and gift contents from the server's answers; a friend's rank is a
 * nested object that RankNode reads.
 */
namespace Game.Online.Records;

/// <summary>Friends compare by their points.</summary>
public sealed record Friend(string? Id, RankNode RankNode) : IComparable<Friend>
{
    public static Friend Of(Fields json) => new(json["id"].TextOrNone, RankNode.Of(json["rank"]));

    /// <summary>
    /// Fewer points sort first: 10 against 30 gives a negative number. A null friend sorts before
    /// any other, because comparing an int with null gives 1.
    /// </summary>
    public int CompareTo(Friend? other) => RankNode.Points.CompareTo(other?.RankNode.Points);
}

public sealed record FriendCode(string? Code);

/// <summary>What a gift code gave, as the server wrote it.</summary>
public sealed record GiftContent(string? Contents);

public sealed class FriendCodeAPIMessage : KamunoAPIBaseMessage
{
    public FriendCode FriendCode { get; private set; } = null!;

    /// <summary>
    /// An answer that is not an object gives a FriendCode with a null Code instead of an error.
    /// </summary>
    protected override void Take(Fields answer) => FriendCode = new(answer.IsObject ? answer["friendcode"].TextOrNone : null);
}

public sealed class GiftAPIMessage : KamunoAPIBaseMessage
{
    public GiftContent GiftContent { get; private set; } = null!;

    protected override void Take(Fields answer) => GiftContent = new(answer.MustBeObject()["contents"].TextOrNone);
}
