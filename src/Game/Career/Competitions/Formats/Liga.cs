namespace Game.Career.Competitions;

/// <summary>A league: everybody meets everybody.</summary>
public sealed class Liga : CompeticionBase
{
    /// <summary>1 is the top division.</summary>
    public int Division { get; internal set; }
    /// <summary>Drawn when the league starts.</summary>
    public Calendario? Calendario { get; internal set; }
    public Clasificacion? Clasificacion { get; internal set; }

    /// <summary>After the last matchday the clubs are already listed where they play next season, so the table tells.</summary>
    public override bool IsOfPlayer => Clasificacion?.GetClasificationPosition(PlayersTeam) > 0;

    public override int JornadasTotales => Calendario?.JornadasTotales ?? 0;

    public override void GenerarCalendario()
    {
        if (EquiposCompeticion.Count == 0)
        {
            Debugger.LogWarning("COMPETITIONS",
                $"La competicion {ID} no tiene equipos asignados y no es posible generar su calendario. "
                    + $"Tipo de calendario: {FormatoPartidos}");
            return;
        }
        Calendario = new(EquiposCompeticion, FormatoPartidos);
        Clasificacion = new(EquiposCompeticion, ID);
        CompeticionComenzada = true;
    }

    public override void SimularSiguienteJornada()
    {
        if (CompeticionFinalizada || Calendario is null || Clasificacion is null) return;
        var matches = Calendario.Encuentros[JornadaActual];
        SimularJornada(matches);
        Clasificacion.UpdateClasificacion(matches, Calendario);
        EndMatchday();
    }

    public override Encuentro? GetSiguienteEncuentroJugador() => Calendario?.GetEncuentroJugadorJornada(JornadaActual);

    /// <summary>The clubs stay: they leave by the rules of promotion only.</summary>
    public override void Clear()
    {
        Calendario = null;
        Clasificacion = null;
        base.Clear();
    }
}
