/*
 * Checks a loaded Temporada and describes each contradiction as a line of text, without changing
 * the season. All chains three groups: the week counters, the ids that calendars and cup groups
 * name, and then each competition with its fixtures and table. The sequences are lazy, so a check
 * runs when the next fault is asked for, and First ends the work at the first one.
 */
namespace Game.Career.Competitions;

/// <summary>Finds what does not fit together in a season that was read from files, before the game trips over it.</summary>
sealed class SeasonFaults(Temporada season)
{
    public string? First => All().FirstOrDefault();

    public IEnumerable<string> All() => Counters().Concat(Calendars()).Concat(season.CompeticionesTemporada.Values.SelectMany(competition => Faults(competition).Select(fault => $"competition {competition.ID}: {fault}")));

    IEnumerable<string> Counters()
    {
        if (season.SemanaActualTemporada < 1 || season.SemanaActualJugador < 1) yield return "the season is before its first week";
        if (season.IndiceSiguienteCompeticionTemporada < 0 || season.IndiceSiguienteCompeticionJugador < 0) yield return "the place in the week is below 0";
    }

    /// <summary>
    /// Flattens the calendars, the visible list and the cup phases into one run of ids. An id
    /// missing from CompeticionesTemporada is reported once for each place that names it.
    /// </summary>
    IEnumerable<string> Calendars() =>
        season.CalendarioJugador.Values.Concat(season.CalendarioTemporada.Values).Append(season.CompeticionesVisibles).Concat(season.CompetitionGroups.Values.Select(group => group.CompetitionPhases))
            .SelectMany(ids => ids).Where(id => !season.CompeticionesTemporada.ContainsKey(id)).Select(id => $"the calendar names competition {id}, which is not there");

    IEnumerable<string> Faults(CompeticionBase competition)
    {
        if (!Enum.IsDefined(competition.FormatoPartidos)) yield return $"the format {(int)competition.FormatoPartidos} is unknown";
        // A competition with 0 matchdays still stands at matchday 1: Math.Max(1, 0) lets 1 pass
        // and refuses 2.
        if (competition.JornadaActual < 1 || competition.JornadaActual > Math.Max(1, competition.JornadasTotales)) yield return $"it has no matchday {competition.JornadaActual}";
        // Find returns 0 when it meets no unknown team, hence the test for 0. One stranger is
        // named even if there are more.
        if (competition.EquiposCompeticion.Find(team => !IsKnown(team)) is var stranger and not 0) yield return $"nobody knows its team {stranger}";
        // A group counts as started once it has teams. A knockout round passes no table, and other
        // kinds get no further check.
        foreach (var fault in competition switch
        {
            Liga league => Faults(league.Calendario, league.Clasificacion, league.CompeticionComenzada, needsTable: true),
            FaseGrupos phase => phase.Grupos.SelectMany(group => Faults(group.Calendario, group.Clasificacion, group.Equipos.Count > 0, needsTable: true)),
            FaseEliminatoria round => Faults(round.Calendario, null, round.CompeticionComenzada, needsTable: false),
            _ => [],
        }) yield return fault;
    }

    IEnumerable<string> Faults(Calendario? calendar, Clasificacion? table, bool hasStarted, bool needsTable)
    {
        if (hasStarted && (calendar is null || needsTable && table is null)) yield return "it has started without fixtures or a table";
        if (calendar is null) yield break;
        foreach (var match in calendar.Encuentros.Values.SelectMany(day => day))
        {
            if (!IsKnown(match.EquipoLocalID) || !IsKnown(match.EquipoVisitanteID)) yield return $"nobody knows who meets: {match.EquipoLocalID} and {match.EquipoVisitanteID}";
            // With no table the comparison with null is false, so a league that has not started
            // adds nothing here.
            if (needsTable && table?.GetClasificationPosition(match.EquipoLocalID) < 0) yield return $"team {match.EquipoLocalID} is missing in the table";
        }
        // The return leg is found by its place.
        if (!needsTable && calendar.JornadasTotales == 2 && calendar.Encuentros[1].Count != calendar.Encuentros[2].Count) yield return "a return leg is missing";
    }

    bool IsKnown(int team) => season.EquiposTemporada.ContainsKey(team);
}
