namespace Game.Career.Competitions;

/// <summary>The fixtures of a league, a group or a cup round, by matchday.</summary>
public sealed partial class Calendario
{
    public int JornadasTotales { get; private set; }
    /// <summary>Matchdays count from 1.</summary>
    public SortedDictionary<int, List<Encuentro>> Encuentros { get; }

    /// <summary>One that was drawn before and comes from a save file.</summary>
    public Calendario(int jornadasTotales, SortedDictionary<int, List<Encuentro>> encuentros)
    {
        JornadasTotales = jornadasTotales;
        Encuentros = encuentros;
    }

    /// <summary>A team's fixtures, one for each matchday on which it plays.</summary>
    public List<Encuentro> GetEncuentrosEquipo(int equipoID) =>
        [.. Encuentros.Values.Select(day => day.Find(match => match.Has(equipoID))).OfType<Encuentro>()];

    /// <summary>The first two meetings of a pair, wherever they are played.</summary>
    public List<Encuentro> GetEncuentrosEntreEquipos(int equipoID1, int equipoID2)
    {
        var meetings = new List<Encuentro>(2);
        foreach (var day in Encuentros.Values)
        {
            if (day.Find(match => match.Has(equipoID1) && match.Has(equipoID2)) is { } meeting) meetings.Add(meeting);
            if (meetings.Count == 2) break;
        }
        return meetings;
    }

    /// <summary>The fixture of the player's club or country.</summary>
    public Encuentro? GetEncuentroJugadorJornada(int jornada) => Encuentros.GetValueOrDefault(jornada)?.Find(match => match.IsOfPlayer());

    public Encuentro? GetEncuentroEquipoJornada(int equipoID, int jornada) =>
        Encuentros.GetValueOrDefault(jornada)?.Find(match => match.Has(equipoID));
}
