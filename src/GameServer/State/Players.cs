namespace GameServer;

/// <summary>Finds profiles, and knows who may touch which.</summary>
sealed class Players(Store store, Catalogue catalogue)
{
    public List<Player> Where(string condition, params object[] values) =>
        [.. store.Rows($"SELECT * FROM profiles WHERE {condition}", values).Select(row => new Player(row))];

    public Player Any(string id) => Where("id = $1", id).FirstOrDefault() ?? throw new Refusal(USER_PROFILE_NOT_FOUND);

    /// <summary>The profile that the request's path names. It must belong to the request's account.</summary>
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

    /// <summary>Empty also when the keeper has struck it off: then he joins the lowest when he comes back.</summary>
    public string LeagueOf(Player player) => catalogue.Leagues.Exists(league => league.Id == player.League) ? player.League : "";

    /// <summary>Of two with equal points the older profile stands higher.</summary>
    /// <remarks>Only the columns of a ranking's row are read: this is the query that is asked most, with the most rows.</remarks>
    public List<Player> Top(string league, int count) => store.Rows(
        "SELECT id, name, clubname, nation, league, points FROM profiles WHERE league = $1 ORDER BY points DESC, rowid LIMIT $2",
        league, count).ConvertAll(row => new Player(row));

    public int PositionOf(Player player) => 1 + store.Number("""
        SELECT count(*) FROM profiles other, profiles own WHERE own.id = $1 AND other.league = own.league
        AND (other.points > own.points OR (other.points = own.points AND other.rowid < own.rowid))
        """, player.Id);
}
