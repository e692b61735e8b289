/*
 * Converts competitions, with their fixtures, tables and promotion rules, to save nodes and back.
 * WriteCompetition stores the fields that all kinds share and then adds what belongs to the
 * concrete class; ReadCompetition goes the other way round, first letting Empty build the right
 * class with its own parts and then filling in the shared fields. Leagues and the groups of a
 * phase use the same helpers for calendar and table, so both have one layout. Enums are stored as
 * numbers, so their members must keep their values.
 */
namespace Game.App.Saves;

/// <summary>Leagues, group phases and cup rounds with their fixtures and tables.</summary>
// These names are the save format: careers of old versions are read by them.
static class CompetitionRecords
{
    /// <summary>
    /// Limits reading only. The writer does not apply it, so a calendar with more days than this
    /// would lose the later ones when loaded.
    /// </summary>
    const int MostMatchdays = 1000;

    public static SaveNode WriteCompetition(CompeticionBase competicion)
    {
        var node = new SaveNode
        {
            ["TipoCompeticion"] = (int)competicion.TipoCompeticion,
            ["ID"] = competicion.ID,
            ["NacionID"] = competicion.NacionID,
            ["TLA"] = competicion.TLA,
            ["NameID"] = competicion.NameID,
            ["PhaseID"] = competicion.PhaseID,
            ["PhaseInfo"] = competicion.PhaseInfo,
            ["Tier"] = competicion.Tier,
            ["Equipos"] = SaveNode.List(competicion.EquiposCompeticion),
            ["FormatoPartidos"] = (int)competicion.FormatoPartidos,
            ["JornadaActual"] = competicion.JornadaActual,
            ["SemanaInicio"] = competicion.SemanaInicio,
            ["AñoInicio"] = competicion.AñoInicio,
            ["AñosVolverAJugar"] = competicion.AñosVolverAJugar,
            ["Comenzada"] = competicion.CompeticionComenzada,
            ["Finalizada"] = competicion.CompeticionFinalizada,
            ["PromocionesComenzar"] = SaveNode.List(competicion.PromocionesParaComenzar.Select(WritePromotion)),
            ["PromocionesFinalizar"] = SaveNode.List(competicion.PromocionesAlFinalizar.Select(WritePromotion)),
        };
        // Writing chooses by the class of the object, reading by the stored TipoCompeticion. The
        // two have to agree: a Liga saved with the number of a cup round would come back as a
        // FaseEliminatoria, without its table and Division.
        switch (competicion)
        {
            case Liga league:
                AddFixtures(node, league.Calendario, league.Clasificacion);
                node["Division"] = league.Division;
                break;
            case FaseEliminatoria round:
                node["TipoCalendario"] = (int)round.TipoCalendario;
                // A knockout round has no table, so null is passed and no Clasificacion is
                // written.
                AddFixtures(node, round.Calendario, null);
                node["EquiposClasificados"] = SaveNode.List(round.EquiposClasificados);
                node["EquiposEliminados"] = SaveNode.List(round.EquiposEliminados);
                break;
            case FaseGrupos phase:
                node["JornadasTotales"] = phase.JornadasTotales;
                // The phase has no fixtures of its own; each group carries its teams, calendar and
                // table.
                node["Grupos"] = SaveNode.List(phase.Grupos.Select(WriteGroup));
                break;
        }
        return node;
    }

    static SaveNode WriteGroup(Grupo group)
    {
        var node = new SaveNode { ["Equipos"] = SaveNode.List(group.Equipos) };
        AddFixtures(node, group.Calendario, group.Clasificacion);
        return node;
    }

    /// <summary>
    /// A null part gets no key at all, which CalendarOf and TableOf turn back into null. That keeps
    /// "none yet" apart from a calendar or table that exists but is empty.
    /// </summary>
    static void AddFixtures(SaveNode node, Calendario? calendar, Clasificacion? table)
    {
        if (calendar is not null) node["Calendario"] = WriteCalendar(calendar);
        if (table is not null) node["Clasificacion"] = WriteTable(table);
    }

    /// <summary>
    /// The saved names are shorter than the properties: Origen and Destino hold OrigenID and
    /// DestinoID. Completada is stored too, so that a promotion already carried out is still marked
    /// so after loading.
    /// </summary>
    static SaveNode WritePromotion(Promocion rule) => new()
    {
        ["Origen"] = rule.OrigenID,
        ["Posicion"] = rule.Posicion,
        ["Destino"] = rule.DestinoID,
        ["TipoPromocion"] = (int)rule.TipoPromocion,
        ["Completada"] = rule.Completada,
    };

    public static SaveNode WriteCalendar(Calendario calendario)
    {
        var matchdays = new SaveNode();
        // Matchdays are keyed by their number as text, so day 3 stands under "3". ReadCalendar
        // asks for the days 1 to JornadasTotales by that name; a day 0, or one above the total,
        // would be written but not read back.
        foreach (var (day, matches) in calendario.Encuentros) matchdays[$"{day}"] = SaveNode.List(matches.Select(WriteMatch));
        return new() { ["JornadasTotales"] = calendario.JornadasTotales, ["Encuentros"] = matchdays };
    }

    static SaveNode WriteMatch(Encuentro match) => new()
    {
        ["EquipoLocalID"] = match.EquipoLocalID,
        ["EquipoVisitanteID"] = match.EquipoVisitanteID,
        ["GolesLocal"] = match.GolesLocal,
        ["GolesVisitante"] = match.GolesVisitante,
        ["EncuentroJugado"] = match.EncuentroJugado,
    };

    /// <summary>
    /// The rows keep the order of DatosClasificacion, and reading keeps the order of the list. PJ,
    /// PG, PE and PP are matches played, won, drawn and lost, and Diferencia holds
    /// DiferenciaPosicion.
    /// </summary>
    public static SaveNode WriteTable(Clasificacion clasificacion) =>
        SaveNode.List(clasificacion.DatosClasificacion.Select(row => new SaveNode
        {
            ["EquipoID"] = row.EquipoID,
            ["CompeticionID"] = row.CompeticionID,
            ["PJ"] = row.PartidosJugados,
            ["PG"] = row.PartidosGanados,
            ["PE"] = row.PartidosEmpatados,
            ["PP"] = row.PartidosPerdidos,
            ["GolesFavor"] = row.GolesFavor,
            ["GolesContra"] = row.GolesContra,
            ["Puntos"] = row.Puntos,
            ["Diferencia"] = row.DiferenciaPosicion,
        }));

    /// <summary>Null for a kind that this version does not know.</summary>
    public static CompeticionBase? ReadCompetition(SaveNode node)
    {
        var kind = (TipoCompeticion)node["TipoCompeticion"].Int;
        // A cast from int accepts any number, so this check has to come before Empty. Without it
        // an unknown kind would fall into the last arm of its switch and be loaded as a knockout
        // round.
        if (!Enum.IsDefined(kind)) return null;
        // Gives an object of the right class, with the calendar, table, groups or team lists that
        // only its kind has. The assignments below cover the fields of the base class and apply to
        // every kind.
        var competition = Empty(kind, node);
        competition.TipoCompeticion = kind;
        competition.ID = node["ID"].Int;
        competition.NacionID = node["NacionID"].Int;
        competition.TLA = node["TLA"].Text;
        competition.NameID = node["NameID"].Int;
        competition.PhaseID = node["PhaseID"].Int;
        competition.PhaseInfo = node["PhaseInfo"].Int;
        competition.Tier = node["Tier"].Int;
        competition.EquiposCompeticion = node["Equipos"].Ints;
        competition.FormatoPartidos = (FormatoPartidos)node["FormatoPartidos"].Int;
        competition.JornadaActual = node["JornadaActual"].Int;
        competition.SemanaInicio = node["SemanaInicio"].Int;
        competition.AñoInicio = node["AñoInicio"].Int;
        competition.AñosVolverAJugar = node["AñosVolverAJugar"].Int;
        competition.CompeticionComenzada = node["Comenzada"].Bool;
        competition.CompeticionFinalizada = node["Finalizada"].Bool;
        // A new list is built from the nodes, in their saved order.
        competition.PromocionesParaComenzar = [.. node["PromocionesComenzar"].Select(ReadPromotion)];
        competition.PromocionesAlFinalizar = [.. node["PromocionesFinalizar"].Select(ReadPromotion)];
        return competition;
    }

    /// <summary>With what only this kind of competition has.</summary>
    static CompeticionBase Empty(TipoCompeticion kind, SaveNode node) => kind switch
    {
        TipoCompeticion.Liga => new Liga { Calendario = CalendarOf(node), Clasificacion = TableOf(node), Division = node["Division"].Int },
        TipoCompeticion.FaseGruposNacional or TipoCompeticion.FaseGruposInternacionalClubs
            or TipoCompeticion.FaseGruposInternacionalSelecciones or TipoCompeticion.FaseGruposMundial =>
            new FaseGrupos { Grupos = [.. node["Grupos"].Select(ReadGroup)] },
        _ => new FaseEliminatoria
        {
            TipoCalendario = (TipoCalendarioEliminatorio)node["TipoCalendario"].Int,
            Calendario = CalendarOf(node),
            EquiposClasificados = node["EquiposClasificados"].Ints,
            EquiposEliminados = node["EquiposEliminados"].Ints,
        },
    };

    /// <summary>
    /// Uses the same helpers as a league, so a group saved before it had a calendar or table gets
    /// null for it.
    /// </summary>
    static Grupo ReadGroup(SaveNode node) =>
        new() { Equipos = node["Equipos"].Ints, Calendario = CalendarOf(node), Clasificacion = TableOf(node) };

    /// <summary>
    /// Null only when the key is absent. A Clasificacion that is present but is no list gives an
    /// empty table instead, through ReadTable.
    /// </summary>
    static Calendario? CalendarOf(SaveNode node) => node.Has("Calendario") ? ReadCalendar(node["Calendario"]) : null;
    static Clasificacion? TableOf(SaveNode node) => node.Has("Clasificacion") ? ReadTable(node["Clasificacion"]) : null;

    static Promocion ReadPromotion(SaveNode node) => new(node["Origen"].Int, node["Posicion"].Int, node["Destino"].Int)
    {
        TipoPromocion = (TipoPromocion)node["TipoPromocion"].Int,
        Completada = node["Completada"].Bool,
    };

    /// <summary>
    /// Rebuilds the days by counting and not by walking the stored keys. With a total of 3 and
    /// matches only under "1" and "3", day 2 still gets an empty list, so code that goes through
    /// the days finds no gap.
    /// </summary>
    public static Calendario ReadCalendar(SaveNode node)
    {
        var matchdays = new SortedDictionary<int, List<Encuentro>>();
        // A damaged number must not ask for millions of empty days.
        var total = Math.Min(node["JornadasTotales"].Int, MostMatchdays);
        // With a total of zero or less the loop does not run and the calendar has no days.
        for (var day = 1; day <= total; day++) matchdays[day] = [.. node["Encuentros"][$"{day}"].Select(ReadMatch)];
        // The limited total is passed on, not the stored one, so that it agrees with the days just
        // built: a stored 5000 gives 1000 days and a total of 1000.
        return new(total, matchdays);
    }

    /// <summary>
    /// The teams go through the constructor, the result through the initializer. EncuentroJugado is
    /// read on its own because the goals alone cannot tell a goalless draw from a match still to be
    /// played.
    /// </summary>
    static Encuentro ReadMatch(SaveNode node) => new(node["EquipoLocalID"].Int, node["EquipoVisitanteID"].Int)
    {
        GolesLocal = node["GolesLocal"].Int,
        GolesVisitante = node["GolesVisitante"].Int,
        EncuentroJugado = node["EncuentroJugado"].Bool,
    };

    /// <summary>A table that is no list counts as empty.</summary>
    public static Clasificacion ReadTable(SaveNode node) =>
        new([.. (node.IsList ? node : SaveNode.Missing).Select(row => new DatosClasificacion(row["EquipoID"].Int, row["CompeticionID"].Int)
        {
            PartidosJugados = row["PJ"].Int,
            PartidosGanados = row["PG"].Int,
            PartidosEmpatados = row["PE"].Int,
            PartidosPerdidos = row["PP"].Int,
            GolesFavor = row["GolesFavor"].Int,
            GolesContra = row["GolesContra"].Int,
            Puntos = row["Puntos"].Int,
            DiferenciaPosicion = row["Diferencia"].Int,
        })]);
}
