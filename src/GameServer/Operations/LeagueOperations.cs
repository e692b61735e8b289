namespace GameServer;

/// <summary>The ladder of leagues, and the prizes that a week has brought.</summary>
sealed class LeagueOperations(Store store, Players players, Catalogue catalogue) : IOperations
{
    const int MostMembersListed = 500;

    public void Offer(Gate gate)
    {
        gate.Get("/leagues", _ => catalogue.Leagues.ConvertAll(Describe));
        gate.Get("/leagues/{id}", request => new[] { Describe(catalogue.LeagueOf(request.Id)) });
        gate.Get("/leagues/{id}/users", Members);
        gate.Post("/leagues/{id}/users", Join);
        // A week that is over has been closed before any operation runs.
        gate.Post("/leagues/renew", request => Describe(catalogue.LeagueOf(players.CurrentInLeague(request).League)));
        gate.Get("/rewards/allleagues", _ => catalogue.Prizes);
        gate.Post("/rewards/redeemleague/{id}", request => Redeem(players.Current(request), request.Id));
        gate.Post("/rewards/redeemleaguelist", RedeemAll);
    }

    object Describe(Catalogue.League league) => new
    {
        league.Id, Order = catalogue.Leagues.IndexOf(league) + 1, league.Name, league.Icon,
        NextLeague = catalogue.Above(league)?.Id ?? "", PreviousLeague = catalogue.Below(league)?.Id ?? "",
        league.PointsToAscend, league.PointsToStay,
    };

    object Members(Request request) => store.Rows(
        "SELECT p.id, p.name, a.platform FROM profiles p JOIN accounts a ON a.id = p.account WHERE p.league = $1 LIMIT $2",
        catalogue.LeagueOf(request.Id).Id, MostMembersListed);

    /// <summary>Joins the lowest league, or the one that he is in already. Only the end of a week moves a player.</summary>
    object Join(Request request)
    {
        var (player, league) = (players.Current(request), catalogue.LeagueOf(request.Id));
        var own = players.LeagueOf(player) is "" ? catalogue.Leagues[0].Id : player.League;
        if (league.Id != own) throw new Refusal(LEAGUE_DATA_INCORRECT);
        store.Change("UPDATE profiles SET league = $2 WHERE id = $1", player.Id, league.Id);
        return Gate.Done;
    }

    object RedeemAll(Request request)
    {
        var player = players.Current(request);
        return request.Data<List<string?>>(REWARDS_DATA_INCORRECT).ConvertAll(id => Redeem(player, id ?? ""));
    }

    Catalogue.Prize Redeem(Player player, string id) =>
        store.Change("DELETE FROM prizes WHERE rowid = (SELECT min(rowid) FROM prizes WHERE profile = $1 AND prize = $2)", player.Id, id)
        && catalogue.Prizes.FirstOrDefault(prize => prize.Id == id) is { } prize
            ? prize
            : throw new Refusal(REWARDS_DATA_INCORRECT);
}
