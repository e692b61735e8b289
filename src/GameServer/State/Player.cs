namespace GameServer;

/// <summary>A profile: one footballer of an account. All that is public names him by this Id, never by his account.</summary>
sealed class Player(Dictionary<string, string> row)
{
    public string Id => row["id"];
    public long Account => long.Parse(row["account"]);
    public string Name => row["name"];
    public string League => row["league"];
    /// <summary>The last match that he entered, also when it is over.</summary>
    public string Match => row["match"];

    public string this[string column] => row[column];
    public int Number(string column) => int.TryParse(row[column], out var number) ? number : 0;

    /// <summary>His row in a ranking.</summary>
    public object Entry(int position, string points = "points") => new
    {
        Profile = Id, Name, ClubName = row["clubname"], LeagueId = League, Points = Number(points), position,
        IngameCountry = Number("nation"),
    };
}
