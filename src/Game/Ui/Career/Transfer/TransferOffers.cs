namespace Game.Ui.Career;

/// <summary>The clubs that want the player in one transfer window, by nation and league.</summary>
sealed class TransferOffers(bool swMidSeason)
{
    const int FewestOfALeague = 2, MostOfALeague = 4, WidestFallbackGap = 100;

    readonly List<Equipo> teams = [.. Progression.FindTeamsByElo(swMidSeason).OrderByDescending(club => club.Fuerza)];

    static ProgressionMNG Progression => ProgressionMNG.Instance;
    static DataManager World => DataManager.Instance;

    public List<EquipoBase> NationsOf(int continent) =>
        NationOrder.ByName(World.Equipos.Values.Where(team => team.IsNation() && team.ContinenteID == continent && CheckNations(team.ID)));

    /// <summary>The best league first. How many of each league's clubs are shown is drawn anew each time.</summary>
    public List<(Liga League, List<Equipo> Clubs)> FindAvailableTeams(int nation) =>
    [
        .. from club in teams
           let league = club.PlayedLeagues.FirstOrDefault(league => league.NacionID == nation && league.ID != 0)
           where league is not null
           group club by league into clubs
           orderby clubs.Key.Division, clubs.Key.ID
           select (clubs.Key, clubs.Take(Dice.Whole(FewestOfALeague, MostOfALeague + 1)).ToList()),
    ];

    bool CheckNations(int id)
    {
        var interested = teams.FindAll(club => club.NacionID == id);
        return interested.Count > 0 ? interested.Exists(club => club.PlayedLeagues.Any()) : !swMidSeason && AddFallback(id);
    }

    /// <summary>Adds the nation's strongest club whose strength is a little below his season's score. False when there is none.</summary>
    bool AddFallback(int nation)
    {
        var score = (int)MathF.Round(Progression.TransferScore);
        var best = World.FindTeamsByNation(nation)
            .Where(club => club.ID != PlayerMNG.Instance.EquipoID && score - club.Fuerza is > 0 and < WidestFallbackGap)
            .Where(club => club.PlayedLeagues.Any()).MaxBy(club => club.Fuerza);
        if (best is null) return false;
        teams.Add(best);
        Progression.TeamsWages[best.ID] = Contract.GetBaseSalaryFromTeamId(best.ID);
        return true;
    }
}
