namespace Game.Online.Records;

/// <summary>A rung of the online ladder. The highest has no next league, the lowest no previous one: those texts are empty.</summary>
public sealed record League(
    string Id, int Index, string Name, string IconName, string NextLeagueId, string PreviousLeagueId, int PointsToAscend, int PointsToStay)
{
    public static League Of(Fields json) => new(json["id"].Text, json["order"].Whole, json["name"].Text, json["icon"].Text,
        json["nextleague"].Text, json["previousleague"].Text, json["pointstoascend"].Whole, json["pointstostay"].Whole);
}
