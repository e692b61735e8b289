namespace GameServer;

/// <summary>Each league's ranking of this week's matches, and the one of the points that games report from their careers.</summary>
sealed class RankingOperations(Store store, Players players, Catalogue catalogue) : IOperations
{
    const int MostRows = 100;
    const string OfflinePoints = "offlinepoints";

    public void Offer(Gate gate)
    {
        gate.Get("/rank", Online);
        gate.Get("/myrank", MyOnline);
        gate.Get("/rank/offline", IfEnabled(Offline));
        gate.Get("/rank/offline/myrank", IfEnabled(MyOffline));
        gate.Post("/rank/offline", IfEnabled(Report));
    }

    Func<Request, object> IfEnabled(Func<Request, object> operation) =>
        catalogue.HasOfflineRanking ? operation : _ => throw new Refusal(RANKING_OFFLINE_DISABLED);

    static int RowsWanted(Request request) => Math.Min(request.Amount("quantity"), MostRows);

    object Online(Request request)
    {
        var league = catalogue.LeagueOf(request.Field("leagueid"));
        return new
        {
            Data = players.Top(league.Id, RowsWanted(request)).Select((player, index) => player.Entry(index + 1)),
            Historic = store.Rows("""
                SELECT league AS leagueid, $3 AS leaguename, name AS playername, clubname, position AS leagueposition,
                points AS leaguepoints, nation AS ingamecountry FROM lastweek WHERE league = $1 ORDER BY position LIMIT $2
                """, league.Id, RowsWanted(request), league.Name),
        };
    }

    object MyOnline(Request request)
    {
        var player = players.CurrentInLeague(request);
        return player.Entry(players.PositionOf(player));
    }

    object Offline(Request request) => new
    {
        Data = players.Where("offlinepoints IS NOT NULL ORDER BY offlinepoints DESC, rowid LIMIT $1", RowsWanted(request))
            .Select((player, index) => player.Entry(index + 1, OfflinePoints)),
    };

    object MyOffline(Request request)
    {
        var player = players.Current(request);
        var better = store.Number("SELECT count(*) FROM profiles WHERE offlinepoints > $1", player.Number(OfflinePoints));
        return player.Entry(better + 1, OfflinePoints);
    }

    object Report(Request request)
    {
        store.Change("UPDATE profiles SET offlinepoints = $2 WHERE id = $1", players.Current(request).Id, request.Amount("points"));
        return Gate.Done;
    }
}
