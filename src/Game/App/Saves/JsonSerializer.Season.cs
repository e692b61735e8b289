/*
 * Converts a season and its competition groups to save nodes and back. SerializeTemporada writes
 * the plain fields itself, uses SerializeWeeks for both calendars and SerializeCompetitionsGroup
 * for each group; DeserializeTemporada runs the same path in reverse. Dictionaries are stored as
 * lists of nodes that carry their own key, and the readers rebuild the dictionaries from those
 * keys. A name in a writer and its twin in the reader must therefore change together, and saved
 * files hold the old one.
 */
namespace Game.App.Saves;

/// <summary>The season: its week, its calendars and the player's figures in each competition.</summary>
public static partial class JsonSerializer
{
    /// <summary>
    /// Only the values of CompetitionGroups are written, because the key is expected to be the
    /// group's own NameID, from which reading restores it. A group filed under another number would
    /// come back under its NameID.
    /// </summary>
    public static SaveNode SerializeTemporada(Temporada temporada) => new()
    {
        ["AñoActual"] = temporada.AñoActual,
        ["SemanasTotales"] = temporada.SemanasTotales,
        ["PartidosAcumulados"] = temporada.PartidosAcumulados,
        ["SemanaActualTemporada"] = temporada.SemanaActualTemporada,
        ["SemanaActualJugador"] = temporada.SemanaActualJugador,
        ["IndiceSiguienteCompeticionTemporada"] = temporada.IndiceSiguienteCompeticionTemporada,
        ["IndiceSiguienteCompeticionJugador"] = temporada.IndiceSiguienteCompeticionJugador,
        ["TemporadaJugadorFinalizada"] = temporada.TemporadaJugadorFinalizada,
        ["CompeticionesVisibles"] = SaveNode.List(temporada.CompeticionesVisibles),
        ["CalendarioTemporada"] = SerializeWeeks(temporada.CalendarioTemporada),
        ["CalendarioJugador"] = SerializeWeeks(temporada.CalendarioJugador),
        ["PromocionesPendientes"] = SaveNode.List(temporada.PromocionesPendientes
            .Select(pending => new SaveNode { ["EquipoID"] = pending.EquipoID, ["OrigenID"] = pending.OrigenID })),
        ["CompetitionGroups"] = SaveNode.List(temporada.CompetitionGroups.Values.Select(SerializeCompetitionsGroup)),
        ["Luck"] = temporada.Luck,
    };

    /// <summary>
    /// Week 5 with competitions 12 and 30 becomes a node with Semana 5 and ListaCompeticiones [12,
    /// 30]. The sorted dictionary hands out its weeks in ascending order, so the list is ascending
    /// too.
    /// </summary>
    static SaveNode SerializeWeeks(SortedDictionary<int, List<int>> calendar) =>
        SaveNode.List(calendar.Select(week => new SaveNode { ["Semana"] = week.Key, ["ListaCompeticiones"] = SaveNode.List(week.Value) }));

    /// <summary>
    /// Several saved names differ from the properties: Hattricks is stored as Hattrick, Starman as
    /// StarMan, CumulativeScore as Qualification and Matches as TotalMatches. Properties can be
    /// renamed freely, but these strings cannot without losing the figures in existing files.
    /// </summary>
    public static SaveNode SerializeCompetitionsGroup(CompetitionsGroup group) => new()
    {
        ["NameID"] = group.NameID,
        ["CompetitionPhases"] = SaveNode.List(group.CompetitionPhases),
        ["Statistics"] = new SaveNode
        {
            ["Goals"] = group.Statistics.Goals,
            ["Passes"] = group.Statistics.Passes,
            ["Assists"] = group.Statistics.Assists,
            ["Hattrick"] = group.Statistics.Hattricks,
            ["StarMan"] = group.Statistics.Starman,
            ["Qualification"] = group.Statistics.CumulativeScore,
            ["BestGoal"] = group.Statistics.BestGoal,
            ["BestPass"] = group.Statistics.BestPass,
            ["StartingMatches"] = group.Statistics.StartingMatches,
            ["SubstituteMatches"] = group.Statistics.SubstituteMatches,
            ["TotalMatches"] = group.Statistics.Matches,
        },
    };

    /// <summary>Its teams and competitions have files of their own.</summary>
    public static Temporada DeserializeTemporada(SaveNode node)
    {
        // The year goes through the constructor; the initializer runs after it, so the saved
        // values replace whatever the constructor set for those properties.
        var season = new Temporada(node["AñoActual"].Int)
        {
            SemanasTotales = node["SemanasTotales"].Int,
            PartidosAcumulados = node["PartidosAcumulados"].Int,
            SemanaActualTemporada = node["SemanaActualTemporada"].Int,
            SemanaActualJugador = node["SemanaActualJugador"].Int,
            IndiceSiguienteCompeticionTemporada = node["IndiceSiguienteCompeticionTemporada"].Int,
            IndiceSiguienteCompeticionJugador = node["IndiceSiguienteCompeticionJugador"].Int,
            TemporadaJugadorFinalizada = node["TemporadaJugadorFinalizada"].Bool,
            Luck = node["Luck"].Int,
            CompeticionesVisibles = node["CompeticionesVisibles"].Ints,
            CalendarioTemporada = DeserializeWeeks(node["CalendarioTemporada"]),
            CalendarioJugador = DeserializeWeeks(node["CalendarioJugador"]),
            PromocionesPendientes = [.. node["PromocionesPendientes"]
                .Select(pending => new PromocionPendiente(pending["EquipoID"].Int, pending["OrigenID"].Int))],
        };
        // The groups are added to the collection that the constructor made, which therefore has to
        // exist and must not already hold these ids. Add does not overwrite, so two saved groups
        // with one NameID make the load fail.
        foreach (var group in node["CompetitionGroups"].Select(DeserializeCompetitionsGroup))
            season.CompetitionGroups.Add(group.NameID, group);
        return season;
    }

    static SortedDictionary<int, List<int>> DeserializeWeeks(SaveNode node)
    {
        var calendar = new SortedDictionary<int, List<int>>();
        // The order of the entries in the file does not matter, since the dictionary sorts by
        // week. The same week twice throws an ArgumentException instead of merging or replacing
        // the lists.
        foreach (var week in node) calendar.Add(week["Semana"].Int, week["ListaCompeticiones"].Ints);
        return calendar;
    }

    /// <summary>
    /// NameID goes through the constructor and the figures come from the nested Statistics node.
    /// CumulativeScore is the one figure read as a Single; reading it as an Int like its neighbours
    /// would not preserve fractions.
    /// </summary>
    public static CompetitionsGroup DeserializeCompetitionsGroup(SaveNode node)
    {
        var figures = node["Statistics"];
        return new(node["NameID"].Int)
        {
            CompetitionPhases = node["CompetitionPhases"].Ints,
            Statistics = new()
            {
                Matches = figures["TotalMatches"].Int,
                Goals = figures["Goals"].Int,
                Hattricks = figures["Hattrick"].Int,
                Passes = figures["Passes"].Int,
                Assists = figures["Assists"].Int,
                Starman = figures["StarMan"].Int,
                CumulativeScore = figures["Qualification"].Single,
                BestGoal = figures["BestGoal"].Int,
                BestPass = figures["BestPass"].Int,
                StartingMatches = figures["StartingMatches"].Int,
                SubstituteMatches = figures["SubstituteMatches"].Int,
            },
        };
    }
}
