using static Game.Career.Competitions.ContinentalPlaces;

namespace Game.Career.Competitions;

/// <summary>How a phase gets its teams before it starts.</summary>
static class PhaseEntrants
{
    /// <summary>Takes in the teams that its rules can bring now, and returns whether it can start.</summary>
    public static bool CheckPromocionesParaComenzar(CompeticionBase competicion)
    {
        var isComplete = true;
        // Places in tables come first: the drawing pots follow the order of entry.
        foreach (var rule in competicion.PromocionesParaComenzar.Where(rule => rule.TipoPromocion == TipoPromocion.Posicion))
            isComplete &= rule.Completada || Bring(rule, competicion);
        foreach (var rule in competicion.PromocionesParaComenzar.Where(rule => rule.TipoPromocion != TipoPromocion.Posicion))
            isComplete &= rule.Completada || Bring(rule, competicion);
        isComplete &= competicion.EquiposCompeticion.Count > 0;
        Debugger.Log("COMPETITIONS",
            $"Check de competicion {competicion.ID} {competicion.TLA}. Ahora tiene {competicion.EquiposCompeticion.Count} equipos. "
                + $"Puede empezar {isComplete}{(isComplete ? "<-------" : "")}");
        return isComplete;
    }

    /// <summary>False when the teams of a rule are not known yet.</summary>
    static bool Bring(Promocion rule, CompeticionBase destination)
    {
        if (World.Competiciones.GetValueOrDefault(rule.OrigenID) is not { } origin) return false;
        if (rule.TipoPromocion == TipoPromocion.GanadorSinoMejorLiga) return BringCupWinner(rule, origin, destination);

        var teams = TeamsOf(rule, origin);
        if (teams is not { Count: > 0 }) return false;
        foreach (var team in teams) if (Includes(rule, team, World.Competiciones)) destination.AddWhenAbsent(team);
        return rule.Completada = true;
    }

    /// <summary>Whether a rule for clubs with, or without, a continental place takes this one.</summary>
    public static bool Includes(Promocion rule, int team, OrderedDictionary<int, CompeticionBase> competitions) => rule.TipoPromocion switch
    {
        TipoPromocion.Europeos => EsEquipoEuropeo(team, competitions),
        TipoPromocion.TodosMenosEuropeos => !EsEquipoEuropeo(team, competitions),
        _ => true,
    };

    /// <summary>Those that a rule speaks of, or none while they are not known.</summary>
    public static List<int>? TeamsOf(Promocion rule, CompeticionBase origin) => rule.TipoPromocion switch
    {
        TipoPromocion.Posicion => TeamsAt(rule.Posicion, origin),
        TipoPromocion.TodosGanadores => (origin as FaseEliminatoria)?.EquiposClasificados,
        TipoPromocion.TodosPerdedores => (origin as FaseEliminatoria)?.EquiposEliminados,
        _ => origin.EquiposCompeticion,
    };

    /// <summary>The team at a place of the table, or of each group's.
    /// A cup round has no table: there it is the place in the list of teams.</summary>
    static List<int>? TeamsAt(int position, CompeticionBase origin) => origin switch
    {
        FaseEliminatoria => position < 1 ? null : [.. origin.EquiposCompeticion.Skip(position - 1).Take(1)],
        { CompeticionFinalizada: false } => null,
        Liga league => Row(league.Clasificacion, position),
        FaseGrupos phase =>
            phase.Grupos.TrueForAll(group => group.Clasificacion is not null)
                ? [.. phase.Grupos.SelectMany(group => Row(group.Clasificacion, position))]
                : null,
        _ => null,
    };

    public static List<int> Row(Clasificacion? table, int position) =>
        table?.DatosClasificacion.ElementAtOrDefault(position - 1) is { } row ? [row.EquipoID] : [];

    /// <summary>The cup's winner. When the league has already given him a place, the best club without one goes instead.</summary>
    static bool BringCupWinner(Promocion rule, CompeticionBase origin, CompeticionBase destination)
    {
        if (origin is not FaseEliminatoria { EquiposClasificados: [var winner, ..] }) return false;
        var league = BuscarLigaPrimeraDivision(winner, origin.NacionID);
        var hasPlace = league is not null && PlacesOf(league).Any(place => Row(league.Clasificacion, place.Posicion).Contains(winner));
        var team = hasPlace || destination.EquiposCompeticion.Contains(winner) ? MejorEquipoSinPlazaEuropea(league, destination) : winner;
        // Where nobody is left, the cup starts with one club fewer.
        if (team is not { } found) return true;
        destination.AddEquipo(found);
        return rule.Completada = true;
    }

    static DataManager World => DataManager.Instance;
}
