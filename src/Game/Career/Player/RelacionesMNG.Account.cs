using System.Text.Json;

namespace Game.Career.Player;

/// <summary>The relationships as the account knows them.</summary>
partial class RelacionesMNG
{
    const string AccountKey = "Relations";

    static readonly Dictionary<string, string> accountNames = new()
    {
        [COACH] = "Trainer",
        [TEAM] = "Team",
        [FANS] = "Fans",
        [SPONSORS] = "Sponsor",
        [GIRLFRIEND] = "Girlfriend",
        [NAT_COACH] = "TrainerNationalTeam",
        [NAT_TEAM] = "NationalTeam",
        [NAT_FANS] = "FansNationalTeam"
    };

    public static string InternalIdToPlayfabId(string key) => accountNames.GetValueOrDefault(key, "");

    public void LoadData(Dictionary<string, string> records)
    {
        var relations = JsonSerializer.Deserialize<Dictionary<string, float>>(records[AccountKey])!;
        foreach (var (key, name) in accountNames) values[key] = relations.GetValueOrDefault(name);
        OnAnyRelationUpdated.Raise();
    }
}
