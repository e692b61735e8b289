namespace Game.Career.Competitions;

/// <summary>The table of a league or a group, the leader first.</summary>
public sealed class Clasificacion(List<DatosClasificacion> datosClasificacion)
{
    public List<DatosClasificacion> DatosClasificacion { get; } = datosClasificacion;

    /// <summary>Everybody with nothing yet.</summary>
    public Clasificacion(List<int> equipos, int competicionID)
        : this([.. equipos.Select(team => new DatosClasificacion(team, competicionID))]) { }

    /// <summary>From 1; -1 for a team that is not in the table.</summary>
    public int GetClasificationPosition(int teamID) =>
        DatosClasificacion.FindIndex(row => row.EquipoID == teamID) is var index and >= 0 ? index + 1 : -1;

    /// <summary>The team one place above, or the second for the leader.</summary>
    public int GetRivalDirecto(int teamID) => DatosClasificacion[Math.Abs(GetClasificationPosition(teamID) - 2)].EquipoID;

    /// <summary>Counts the fixtures that were just played, and sorts. The calendar tells how pairs have met.</summary>
    public void UpdateClasificacion(List<Encuentro> encuentros, Calendario calendario)
    {
        foreach (var match in encuentros.Where(match => match.EncuentroJugado)) Count(match);
        var before = DatosClasificacion.ToArray();
        Sort(calendario);
        UpdateClasificationDifference(before);
    }

    void UpdateClasificationDifference(DatosClasificacion[] clasification)
    {
        for (var i = 0; i < clasification.Length; i++)
            clasification[i].DiferenciaPosicion = i - DatosClasificacion.IndexOf(clasification[i]);
    }

    void Count(Encuentro match)
    {
        var home = DatosClasificacion.Find(row => row.EquipoID == match.EquipoLocalID);
        var away = DatosClasificacion.Find(row => row.EquipoID == match.EquipoVisitanteID);
        if (home is null || away is null)
        {
            Debugger.LogError("COMPETITIONS", "Imposible actualizar clasificación. Equipo no encontrado.");
            return;
        }
        home.Count(match.GolesLocal, match.GolesVisitante);
        away.Count(match.GolesVisitante, match.GolesLocal);
    }

    /// <summary>By insertion, because three teams that beat each other in a circle have no true order:
    /// other ways of sorting can fail on them.</summary>
    void Sort(Calendario calendario)
    {
        for (var i = 1; i < DatosClasificacion.Count; i++)
        {
            var row = DatosClasificacion[i];
            var place = i;
            for (; place > 0 && row.IsAbove(DatosClasificacion[place - 1], calendario); place--)
                DatosClasificacion[place] = DatosClasificacion[place - 1];
            DatosClasificacion[place] = row;
        }
    }

    public override string ToString() =>
        string.Join('\n', DatosClasificacion.Select(row => $"{row}").Prepend("Equipo\tPJ\tPG\tPE\tPP\tGF\tGC\tPTS"));
}
