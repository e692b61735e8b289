/*
 * Logs the answer's original data and then fills a dictionary of leagues by Id.
 */
using System.Text.Json;

namespace Game.Online.Records;

/// <summary>The answer with leagues, by their identifiers.</summary>
public sealed class LeaguesAPIDataMessage : KamunoAPIBaseMessage
{
    public Dictionary<string, League> Leagues { get; } = [];

    protected override void Take(Fields answer)
    {
        Debugger.Log("JSON", $"LeaguesAPIDataMessage:{OriginalData}");
        // A repeated Id throws instead of replacing the first league, so each key stands for
        // exactly one entry.
        foreach (var league in answer.Items.Select(League.Of))
            if (!Leagues.TryAdd(league.Id, league)) throw new JsonException($"the league {league.Id} is named twice");
    }
}
