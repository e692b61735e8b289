using System.Globalization;
using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>The events of account/challenges.json, and when each of them is on.</summary>
sealed record ChallengeCalendar(int MinLevelLimit, string[] Always, ChallengeCalendar.Rota[] Rotas, ChallengeCalendar.Feast[] Feasts,
    JsonObject[] Events)
{
    /// <summary>Events that follow each other for ever, each for so many days.</summary>
    public sealed record Rota(int Days, string[] Events);
    /// <summary>Comes back every year on the same day.</summary>
    public sealed record Feast(string Event, int Month, int Day, int Days);

    const int MostShown = 4;
    const string IdKey = "IDChallenge";

    /// <summary>A Monday, from which the rotas are counted.</summary>
    static readonly DateTime firstDay = new(2001, 1, 1), never = new(2999, 1, 1);
    static readonly Lazy<ChallengeCalendar> written = new(() => TitleFile.Read<ChallengeCalendar>("account/challenges.json"));

    public static ChallengeCalendar Content => written.Value;

    public JsonObject? Find(string id) => Array.Find(Events, entry => (string?)entry[IdKey] == id);

    public IEnumerable<Edition> On(DateTime now) =>
        Feasts.SelectMany(feast => new[] { InYear(feast, now.Year - 1), InYear(feast, now.Year) })
            .Concat(Rotas.Select(rota => TurnOf(rota, now)))
            .Concat(Always.Select(id => new Edition(id, firstDay, never)))
            .Where(edition => edition.Begins <= now && now < edition.Ends && Find(edition.Id) is not null);

    /// <summary>The list as the game reads it: the settings, then the events. The edition that he has entered is always in it.</summary>
    public string ListFor(Edition? entered, DateTime now)
    {
        var shown = On(now).Prepend(entered).OfType<Edition>().Where(edition => Find(edition.Id) is not null)
            .DistinctBy(edition => edition.Id).Take(MostShown).ToList();
        JsonArray ids = [.. shown.Select(edition => (JsonNode)edition.Id)];
        var settings = new JsonObject
        {
            [nameof(MinLevelLimit)] = MinLevelLimit,
            ["IsEnabledEvents"] = true,
            ["EventHeaders"] = new JsonArray(new JsonObject { ["TextHeader"] = "Events", ["IdChallenge"] = ids }),
        };
        return new JsonArray([settings, .. shown.Select(edition => Describe(edition, now))]).ToJsonString();
    }

    JsonNode Describe(Edition edition, DateTime now)
    {
        var entry = Find(edition.Id)!.DeepClone();
        entry["EnableDate"] = Written(edition.Begins);
        entry["DisableDate"] = Written(edition.Ends);
        entry["IsNeverEnd"] = edition.Ends == never;
        entry["IsEnabled"] = now < edition.Ends;
        return entry;
    }

    static string Written(DateTime date) => date.ToString("d/M/yyyy H:m", CultureInfo.InvariantCulture);

    static Edition InYear(Feast feast, int year)
    {
        var begins = new DateTime(year, feast.Month, feast.Day);
        return new(feast.Event, begins, begins.AddDays(feast.Days));
    }

    static Edition TurnOf(Rota rota, DateTime now)
    {
        var turn = Math.Max(0, (now - firstDay).Days) / rota.Days;
        var begins = firstDay.AddDays(turn * rota.Days);
        return new(rota.Events[turn % rota.Events.Length], begins, begins.AddDays(rota.Days));
    }
}
