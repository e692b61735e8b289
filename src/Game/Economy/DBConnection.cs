using System.Globalization;

namespace Game.Economy;

/// <summary>The file with all cards and boxes. Rows come back by the names of their columns.</summary>
public sealed partial class DBConnection : Component, ISingle
{
    const string FileName = "Database.db";

    Database? db;

    public bool isDBConnected() => db is not null;

    public void ConnectDB()
    {
        CloseDB();
        db = Database.OpenToRead(Content.PathOfMade(FileName));
    }

    public void CloseDB()
    {
        db?.Dispose();
        db = null;
    }

    protected override void Destroyed() => CloseDB();

    /// <summary>A filter is a column and its value: "rarityKey" for cards.</summary>
    public List<Dictionary<string, string>>? GetCards(Dictionary<string, string>? filters = null) =>
        filters is not null && filters.TryGetValue("rarityKey", out var rarity)
            ? ExecuteQuery(SELECT_CARDS + SELECT_CARDS_BY_RARITY, ("rarity", rarity))
            : ExecuteQuery(SELECT_CARDS);

    /// <summary>Filters: "type" and "level".</summary>
    public List<Dictionary<string, string>>? GetBoxes(Dictionary<string, string>? filters = null)
    {
        var query = SELECT_BOXES;
        var values = new List<(string, object)>();
        foreach (var (column, value) in filters ?? [])
            switch (column)
            {
                case BOX_TYPE:
                    query += SELECT_BOXES_BY_TYPE;
                    values.Add((column, value));
                    break;
                case BOX_LEVEL:
                    query += SELECT_BOXES_BY_LEVEL;
                    values.Add((column, int.Parse(value, CultureInfo.InvariantCulture)));
                    break;
            }
        return ExecuteQuery(query + SELECT_BOXES_GROUP_BY, [.. values]);
    }

    /// <summary>The player's experience for raising a card of this rarity to the levels 2 to 10.
    /// None when the rarity has no table.</summary>
    public int[] GetExperienceByRarity(string rarity) =>
        ExecuteQuery(GET_EXPERIENCE_BY_RARITY, ("rarity", rarity)) is [var row, ..]
            ? [.. Enumerable.Range(2, 9).Select(level => int.Parse(row[$"level{level}"], CultureInfo.InvariantCulture))]
            : [];

    /// <summary>Null when there are no rows.</summary>
    public List<Dictionary<string, string>>? ExecuteQuery(string query, params ReadOnlySpan<(string Name, object Value)> values)
    {
        if (!isDBConnected()) ConnectDB();
        return db!.Rows(query, values) is { Count: > 0 } rows ? rows : null;
    }
}
