namespace Forge.World;

/// <summary>What must hold at the end of every season, whatever happened in it.</summary>
sealed class SeasonRules(Temporada season, AuthoredWorld world)
{
    /// <summary>The clubs of the country's leagues. None may get lost.</summary>
    readonly List<int> clubs = ClubsOf(season);

    IEnumerable<CompeticionBase> Due => season.CompeticionesVisibles.Select(id => season.CompeticionesTemporada[id]);

    static List<int> ClubsOf(Temporada season) =>
        [.. season.CompeticionesTemporada.Values.OfType<Liga>().SelectMany(league => league.EquiposCompeticion).Order()];

    public IEnumerable<string> Broken()
    {
        foreach (var competition in Due)
            foreach (var fault in FaultsOf(competition))
                yield return $"{world.PlaceOf(competition)}: {world.NameOf(competition)}, season {season.AñoActual}: {fault}";

        var now = ClubsOf(season);
        foreach (var club in clubs.Except(now)) yield return $"season {season.AñoActual}: {Name(club)} is lost";
        foreach (var club in now.GroupBy(club => club).Where(same => same.Count() > 1))
            yield return $"season {season.AñoActual}: {Name(club.Key)} plays in two leagues";
    }

    IEnumerable<string> FaultsOf(CompeticionBase competition)
    {
        if (!competition.CompeticionFinalizada)
        {
            yield return competition.CompeticionComenzada ? "it never ends" : "it never starts";
            yield break;
        }
        // The groups remember who played, also after the list of teams has been cleared for the next edition.
        var teams = competition is FaseGrupos phase ? [.. phase.Grupos.SelectMany(group => group.Equipos)] : competition.EquiposCompeticion;
        if (teams.Count != world.TeamsOf(competition)) yield return $"it has {teams.Count} teams, not {world.TeamsOf(competition)}";
        if (teams.Distinct().Count() != teams.Count) yield return "a team is in it twice";
        if (competition.SemanaInicio + competition.JornadasTotales - 1 != world.LastWeekOf(competition))
            yield return $"it ends in week {competition.SemanaInicio + competition.JornadasTotales - 1}, "
                + $"not {world.LastWeekOf(competition)}";
        foreach (var fault in TablesOf(competition).SelectMany(FaultsOf)) yield return fault;
    }

    public static IEnumerable<(Clasificacion Table, Calendario Fixtures)> TablesOf(CompeticionBase competition) => competition switch
    {
        Liga league => [(league.Clasificacion!, league.Calendario!)],
        FaseGrupos phase => phase.Grupos.Select(group => (group.Clasificacion!, group.Calendario!)),
        _ => [],
    };

    static IEnumerable<string> FaultsOf((Clasificacion Table, Calendario Fixtures) of)
    {
        var rows = of.Table.DatosClasificacion;
        var matches = of.Fixtures.Encuentros.Values.SelectMany(day => day).ToList();
        if (matches.Exists(match => !match.EncuentroJugado)) yield return "a fixture was never played";
        foreach (var row in rows)
        {
            var own = matches.Where(match => match.EquipoLocalID == row.EquipoID || match.EquipoVisitanteID == row.EquipoID).ToList();
            if (row.PartidosJugados != own.Count || row.PartidosGanados != own.Count(match => match.GetWinningTeam() == row.EquipoID))
                yield return $"the matches of {Name(row.EquipoID)} do not add up";
            if (row.Puntos != 3 * row.PartidosGanados + row.PartidosEmpatados)
                yield return $"the points of {Name(row.EquipoID)} do not add up";
        }
        if (rows.Sum(row => row.GolesFavor) != matches.Sum(match => match.GolesLocal + match.GolesVisitante)
            || rows.Sum(row => row.GolesContra) != rows.Sum(row => row.GolesFavor))
            yield return "the goals do not add up";
        if (!rows.Select(row => row.Puntos).SequenceEqual(rows.Select(row => row.Puntos).OrderDescending()))
            yield return "the table is not in order";
    }

    static string Name(int team) => AuthoredWorld.Data.Equipos.TryGetValue(team, out var known) ? known.Nombre : $"team {team}";
}
