namespace GameServer;

/// <summary>
/// The rankings close at the start of each Monday, UTC: prizes are granted, players rise and fall, and all begin again at 0.
/// </summary>
sealed class Week(Store store, Catalogue catalogue, TimeProvider time)
{
    const int DaysOfAWeek = 7;

    volatile int known;

    /// <summary>The calendar's first day was a Monday.</summary>
    int Number => DateOnly.FromDateTime(time.GetUtcNow().UtcDateTime).DayNumber / DaysOfAWeek;

    /// <summary>Closes the last week if a new one has begun. It happens once, however many weeks the server was off.</summary>
    public void CloseIfOver()
    {
        var now = Number;
        if (now == known) return;
        store.Atomically(() =>
        {
            if (IsNew(now)) Close();
            return store.Change("INSERT OR IGNORE INTO weeks VALUES ($1)", now);
        });
        known = now;
    }

    /// <summary>
    /// A stored week far ahead of the clock tells that the clock was wrong then, or is now. Until a week ends by itself it only counts as
    /// doubtful, below 0: it holds up no other, and does not begin twice.
    /// </summary>
    bool IsNew(int week)
    {
        var hasJumpedBack = store.Change("UPDATE OR REPLACE weeks SET number = -number WHERE number > $1", week + 1);
        var isBack = store.Change("DELETE FROM weeks WHERE number = -$1", week);
        var last = store.Number("SELECT max(number) FROM weeks");
        return !hasJumpedBack && !isBack && last > 0 && last < week;
    }

    void Close()
    {
        var players = new Players(store, catalogue);
        var tables = catalogue.Leagues.Select(league => (league, players.Top(league.Id, int.MaxValue))).ToList();
        store.Change("DELETE FROM lastweek");
        foreach (var (league, table) in tables)
            foreach (var (index, player) in table.Index()) Settle(player, league, index + 1);
        store.Change("UPDATE profiles SET points = 0");
        store.Change("DELETE FROM weeks WHERE number < 0");
        store.Change("DELETE FROM matches WHERE id NOT IN (SELECT match FROM profiles)");
    }

    void Settle(Player player, Catalogue.League league, int position)
    {
        var points = player.Number("points");
        store.Change("INSERT INTO lastweek VALUES ($1, $2, $3, $4, $5, $6)",
            league.Id, position, points, player.Name, player["clubname"], player["nation"]);
        var prize = catalogue.Prizes.FirstOrDefault(prize => prize.League == league.Id && position <= prize.ToPosition);
        if (prize is not null && points > 0) store.Change("INSERT INTO prizes VALUES ($1, $2)", player.Id, prize.Id);

        var next = points < league.PointsToStay ? catalogue.Below(league)
            : points >= league.PointsToAscend ? catalogue.Above(league)
            : null;
        store.Change("UPDATE profiles SET league = $2 WHERE id = $1", player.Id, (next ?? league).Id);
    }
}
