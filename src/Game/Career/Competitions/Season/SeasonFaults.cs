namespace Game.Career.Competitions;

/// <summary>Finds what does not fit together in a season that was read from files, before the game trips over it.</summary>
sealed class SeasonFaults(Temporada season)
{
    public string? First => Counters().Concat(Calendars()).Concat(season.CompeticionesTemporada.Values.SelectMany(Named)).FirstOrDefault();

    /// <summary>A fingerprint of how far a season has got: its matchdays and league goals so far.</summary>
    public static string ProgressOf(Temporada season)
    {
        var competitions = season.CompeticionesTemporada.Values;
        var matchdays = competitions.Sum(competition => competition.JornadaActual + (competition.CompeticionFinalizada ? 1L : 0));
        var rows = competitions.OfType<Liga>().SelectMany(league => league.Clasificacion?.DatosClasificacion ?? []);
        return $"{matchdays}/{rows.Sum(row => (long)row.GolesFavor)}";
    }

    IEnumerable<string> Counters()
    {
        if (season.SavedProgress != "" && season.SavedProgress != ProgressOf(season))
            yield return "the season and its competitions were saved on different days";
        if (season.SemanaActualTemporada < 1 || season.SemanaActualJugador < 1) yield return "the season is before its first week";
        if (season.IndiceSiguienteCompeticionTemporada < 0 || season.IndiceSiguienteCompeticionJugador < 0)
            yield return "the place in the week is below 0";
    }

    IEnumerable<string> Calendars()
    {
        var weeks = season.CalendarioJugador.Values.Concat(season.CalendarioTemporada.Values);
        foreach (var id in weeks.SelectMany(week => week).Distinct())
            if (Find(id) is not { CompeticionComenzada: true }) yield return $"the calendar names competition {id}, which has not started";
        foreach (var id in season.CompeticionesVisibles.Where(id => Find(id) is null)) yield return $"competition {id} is not there";
        foreach (var group in season.CompetitionGroups.Values)
            foreach (var id in group.CompetitionPhases.Where(id => Find(id)?.NameID != group.NameID))
                yield return $"competition {id} is no phase of {group.NameID}";
    }

    IEnumerable<string> Named(CompeticionBase competition) =>
        Settings(competition).Concat(Rules(competition)).Concat(Progress(competition))
            .Select(fault => $"competition {competition.ID}: {fault}");

    IEnumerable<string> Settings(CompeticionBase competition)
    {
        if (!Enum.IsDefined(competition.FormatoPartidos)) yield return $"the format {(int)competition.FormatoPartidos} is unknown";
        if (competition.CompeticionComenzada && !competition.IsPlayed) yield return "it has started without a format";
        if (competition.IsPlayed && competition.SemanaInicio < 1) yield return "it has no first week";
        if (competition is FaseGrupos { NumeroGrupos: 0 }) yield return "it has no groups";
        foreach (var team in competition.EquiposCompeticion.Where(team => !IsKnown(team))) yield return $"nobody knows its team {team}";
    }

    static IEnumerable<string> Rules(CompeticionBase competition)
    {
        if (competition.PromocionesAlFinalizar.Exists(rule => rule.OrigenID != competition.ID)) yield return "it sends another's teams";
        if (competition.PromocionesParaComenzar.Exists(rule => rule.DestinoID != competition.ID)) yield return "it takes another's teams";
    }

    IEnumerable<string> Progress(CompeticionBase competition)
    {
        if (competition.JornadaActual < 1 || competition.JornadaActual > Math.Max(1, competition.JornadasTotales))
            return [$"it has no matchday {competition.JornadaActual}"];
        if (!competition.CompeticionComenzada) return [];
        return competition switch
        {
            Liga league => Table(league, league.Calendario, league.Clasificacion),
            FaseGrupos phase => phase.Grupos.Where(group => group.Equipos.Count > 0)
                .SelectMany(group => Table(phase, group.Calendario, group.Clasificacion)),
            FaseEliminatoria round => Round(round),
            _ => [],
        };
    }

    IEnumerable<string> Round(FaseEliminatoria round)
    {
        if (round.Calendario is not { JornadasTotales: > 0 } calendar) return ["it has started without fixtures"];
        // The return leg is found by its place.
        if (calendar.Encuentros.Values.DistinctBy(day => day.Count).Count() > 1) return ["a leg is missing"];
        if (!round.EquiposClasificados.Concat(round.EquiposEliminados).All(IsKnown)) return ["nobody knows who went through"];
        return Fixtures(round, calendar);
    }

    /// <summary>A table is the sum of its fixtures, so a changed digit in either shows.</summary>
    IEnumerable<string> Table(CompeticionBase competition, Calendario? calendar, Clasificacion? table)
    {
        if (calendar is null || table is null) return ["it has started without fixtures or a table"];
        var counted = calendar.Encuentros.Where(day => IsOver(competition, day.Key)).SelectMany(day => day.Value).ToList();
        var wrongRows = table.DatosClasificacion.Where(row => !IsKnown(row.EquipoID) || !AddsUp(row, counted));
        var withoutRow = calendar.Encuentros.Values.SelectMany(day => day)
            .SelectMany(match => new[] { match.EquipoLocalID, match.EquipoVisitanteID })
            .Where(team => table.GetClasificationPosition(team) < 0);
        return Fixtures(competition, calendar)
            .Concat(wrongRows.Select(row => $"the row of team {row.EquipoID} does not add up"))
            .Concat(withoutRow.Select(team => $"team {team} is missing in the table"));
    }

    static bool AddsUp(DatosClasificacion row, List<Encuentro> matches)
    {
        var sum = new DatosClasificacion(row.EquipoID, row.CompeticionID);
        foreach (var match in matches.Where(match => match.Has(row.EquipoID)))
            if (match.EquipoLocalID == row.EquipoID) sum.Count(match.GolesLocal, match.GolesVisitante);
            else sum.Count(match.GolesVisitante, match.GolesLocal);
        return sum.Puntos == row.Puntos && sum.PartidosJugados == row.PartidosJugados
            && sum.GolesFavor == row.GolesFavor && sum.GolesContra == row.GolesContra;
    }

    IEnumerable<string> Fixtures(CompeticionBase competition, Calendario calendar)
    {
        foreach (var (day, matches) in calendar.Encuentros)
            foreach (var match in matches)
            {
                if (!IsKnown(match.EquipoLocalID) || !IsKnown(match.EquipoVisitanteID)) yield return $"strangers meet on matchday {day}";
                if (IsOver(competition, day) && !match.EncuentroJugado) yield return $"a result of matchday {day} is missing";
            }
    }

    static bool IsOver(CompeticionBase competition, int matchday) =>
        competition.CompeticionFinalizada || matchday < competition.JornadaActual;

    CompeticionBase? Find(int id) => season.CompeticionesTemporada.GetValueOrDefault(id);

    bool IsKnown(int team) => season.EquiposTemporada.ContainsKey(team);
}
