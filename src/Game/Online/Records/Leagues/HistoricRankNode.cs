/*
 * Builds one entry of a past ranking from a JSON object; RankingAPIDataMessage calls Of for each
 * item under historic, and NationId comes from ingamecountry.
 */
namespace Game.Online.Records;

/// <summary>One entry of a week that is over.</summary>
public sealed record HistoricRankNode(
    string LeagueId, string LeagueName, int LeaguePosition, int LeaguePoints, string PlayerName, string ClubName, int NationId)
{
    public static HistoricRankNode Of(Fields json) => new(json["leagueid"].Text, json["leaguename"].Text, json["leagueposition"].Whole,
        json["leaguepoints"].Whole, json["playername"].Text, json["clubname"].Text, json["ingamecountry"].Whole);
}
