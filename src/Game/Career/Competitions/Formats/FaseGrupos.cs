namespace Game.Career.Competitions;

/// <summary>A phase in which the teams play in groups.</summary>
public sealed class FaseGrupos : CompeticionBase
{
    /// <summary>The phases that all national teams of a continent enter, every time anew.</summary>
    static readonly HashSet<int> wholeContinents = [.. WorldTables.EntriesOfContinent.Values.SelectMany(entries => entries)];

    public List<Grupo> Grupos { get; internal set; } = [];
    public int NumeroGrupos => Grupos.Count;

    /// <summary>Small groups are done before the others.</summary>
    public override int JornadasTotales => Grupos.Select(group => group.Calendario?.JornadasTotales ?? 0).DefaultIfEmpty(0).Max();

    /// <summary>The index of a team's group, or -1.</summary>
    public int BuscarGrupoDeEquipo(int equipoID) => Grupos.FindIndex(group => group.Equipos.Contains(equipoID));

    /// <summary>Deals the teams out by strength: the best go to different groups, then the next best, and so on.</summary>
    public override void GenerarCalendario()
    {
        if (NumeroGrupos == 0)
        {
            Debugger.LogWarning("COMPETITIONS", $"La competicion {ID} no tiene grupos.");
            return;
        }
        var strongestFirst = EquiposCompeticion.OrderByDescending(StrengthOf).ToList();
        EquiposCompeticion.Clear();
        EquiposCompeticion.AddRange(strongestFirst);

        foreach (var pot in strongestFirst.Chunk(NumeroGrupos))
        {
            var free = new List<Grupo>(Grupos);
            foreach (var team in pot)
            {
                var drawn = Dice.Whole(0, free.Count);
                free[drawn].AddEquipo(team);
                free.RemoveAt(drawn);
            }
        }
        foreach (var group in Grupos) group.GenerarCalendario(ID, FormatoPartidos);
        CompeticionComenzada = true;
    }

    public override void SimularSiguienteJornada()
    {
        if (CompeticionFinalizada) return;
        foreach (var group in Grupos)
        {
            if (group.Calendario?.Encuentros.GetValueOrDefault(JornadaActual) is not { } matches) continue;
            SimularJornada(matches);
            group.Clasificacion?.UpdateClasificacion(matches, group.Calendario);
        }
        EndMatchday();
    }

    public override Encuentro? GetSiguienteEncuentroJugador() => GroupOfPlayer?.Calendario?.GetEncuentroJugadorJornada(JornadaActual);

    internal Grupo? GroupOfPlayer => Grupos.Find(group => group.Equipos.Contains(PlayersTeam));

    public override void Clear()
    {
        foreach (var group in Grupos) group.Clear();
        if (!wholeContinents.Contains(ID)) EquiposCompeticion.Clear();
        base.Clear();
    }
}
