namespace Game.Online.Records;

/// <summary>A friend with his entry in the ranking. Friends compare by their points.</summary>
public sealed record Friend(string? Id, RankNode RankNode) : IComparable<Friend>
{
    public static Friend Of(Fields json) => new(json["id"].TextOrNone, RankNode.Of(json["rank"]));

    public int CompareTo(Friend? other) => RankNode.Points.CompareTo(other?.RankNode.Points);
}
