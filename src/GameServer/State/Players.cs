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

/// <summary>Finds profiles, and knows who may touch which.</summary>
sealed class Players(Store store, Catalogue catalogue)
{
    public List<Player> Where(string condition, params object[] values) =>
        [.. store.Rows($"SELECT * FROM profiles WHERE {condition}", values).Select(row => new Player(row))];

    public Player Any(string id) => Where("id = $1", id).FirstOrDefault() ?? throw new Refusal(USER_PROFILE_NOT_FOUND);

    /// <summary>The one that the path names.</summary>
    public Player Own(Request request) =>
        Any(request.Id) is var player && player.Account == request.Account
            ? Allowed(player)
            : throw new Refusal(USER_PROFILE_DOESNT_BELONG_TO_THAT_USER);

    public Player Current(Request request) => Allowed(
        Where("id = (SELECT profile FROM accounts WHERE id = $1)", request.Account).FirstOrDefault()
        ?? throw new Refusal(USER_PROFILE_NOT_SET));

    public Player CurrentInLeague(Request request) =>
        Current(request) is { League: not "" } player ? player : throw new Refusal(USER_NOT_IN_A_LEAGUE);

    Player Allowed(Player player) => catalogue.BannedProfiles.Contains(player.Id) ? throw new Refusal(USER_PROFILE_BANNED) : player;

    /// <summary>Of two with equal points the older profile stands higher.</summary>
    public List<Player> Top(string league, int count) => Where("league = $1 ORDER BY points DESC, rowid LIMIT $2", league, count);

    public int PositionOf(Player player) => 1 + store.Number("""
        SELECT count(*) FROM profiles other, profiles own WHERE own.id = $1 AND other.league = own.league
        AND (other.points > own.points OR (other.points = own.points AND other.rowid < own.rowid))
        """, player.Id);
}
