namespace Game.Career.Competitions;

/// <summary>A team's row in a table.</summary>
public sealed class DatosClasificacion(int equipoID, int competicionID)
{
    const int PointsForVictory = 3, PointsForDraw = 1;

    public int EquipoID { get; } = equipoID;
    public int CompeticionID { get; } = competicionID;
    public int PartidosJugados { get; set; }
    public int PartidosGanados { get; set; }
    public int PartidosEmpatados { get; set; }
    public int PartidosPerdidos { get; set; }
    public int GolesFavor { get; set; }
    public int GolesContra { get; set; }
    public int Puntos { get; set; }
    /// <summary>Places gained since the matchday before; negative when places were lost.</summary>
    public int DiferenciaPosicion { get; set; }

    int GoalDifference => GolesFavor - GolesContra;
    EquipoBase Team => DataManager.Instance.Equipos[EquipoID];

    internal void Count(int scored, int conceded)
    {
        PartidosJugados++;
        GolesFavor += scored;
        GolesContra += conceded;
        if (scored > conceded) PartidosGanados++;
        else if (scored < conceded) PartidosPerdidos++;
        else PartidosEmpatados++;
        Puntos = PartidosGanados * PointsForVictory + PartidosEmpatados * PointsForDraw;
    }

    /// <summary>Points decide, then the goals of the two teams' own meetings, all goals, goals scored, and strength.</summary>
    internal bool IsAbove(DatosClasificacion other, Calendario calendario)
    {
        if (Puntos != other.Puntos) return Puntos > other.Puntos;
        var meetings = GoalsAhead(calendario.GetEncuentrosEntreEquipos(EquipoID, other.EquipoID));
        if (meetings != 0) return meetings > 0;
        if (GoalDifference != other.GoalDifference) return GoalDifference > other.GoalDifference;
        if (GolesFavor != other.GolesFavor) return GolesFavor > other.GolesFavor;
        return Team.Fuerza > other.Team.Fuerza;
    }

    int GoalsAhead(List<Encuentro> meetings) =>
        meetings.Where(match => match.EncuentroJugado).Sum(match => match.EquipoLocalID == EquipoID
            ? match.GolesLocal - match.GolesVisitante : match.GolesVisitante - match.GolesLocal);

    public override string ToString() =>
        string.Join('\t', Team.TLA, PartidosJugados, PartidosGanados, PartidosEmpatados, PartidosPerdidos, GolesFavor, GolesContra, Puntos);
}
