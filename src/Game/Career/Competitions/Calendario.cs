namespace Game.Career.Competitions;

/// <summary>The fixtures of a league, a group or a cup round, by matchday.</summary>
public sealed class Calendario(int jornadasTotales, SortedDictionary<int, List<Encuentro>> encuentros)
{
    public int JornadasTotales { get; } = jornadasTotales;
    /// <summary>Matchdays count from 1.</summary>
    public SortedDictionary<int, List<Encuentro>> Encuentros { get; } = encuentros;

    /// <summary>A team's fixtures, one for each matchday on which it plays.</summary>
    public List<Encuentro> GetEncuentrosEquipo(int equipoID) => [];

    /// <summary>The first two meetings of a pair.</summary>
    public List<Encuentro> GetEncuentrosEntreEquipos(int equipoID1, int equipoID2) => [];

    public Encuentro? GetEncuentroJugadorJornada(int jornada) => null;

    public Encuentro? GetEncuentroEquipoJornada(int equipoID, int jornada) => null;
}
