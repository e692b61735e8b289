namespace Game.Career.Competitions;

/// <summary>How calendars are drawn.</summary>
public sealed partial class Calendario
{
    /// <summary>Stands for a day off when the number of teams is odd.</summary>
    const int DayOff = -1;

    /// <summary>A league or a group: everybody meets everybody, as often as the format says.</summary>
    public Calendario(List<int> equipos, FormatoPartidos formatoPartidos) : this(0, []) =>
        GenerarCalendarioLiga(equipos, formatoPartidos);

    void GenerarCalendarioLiga(List<int> equipos, FormatoPartidos formatoPartidos)
    {
        var places = Shuffled(equipos.Count % 2 == 0 ? equipos : [.. equipos, DayOff]);
        JornadasTotales = (int)formatoPartidos * Math.Max(places.Count - 1, 0);
        for (var day = 1; day <= JornadasTotales; day++)
        {
            Encuentros[day] = RoundOf(places, day);
            Rotate(places);
        }
    }

    /// <summary>A cup round: pairs, which meet twice when there are two legs. With an odd number one team has no fixture.</summary>
    public Calendario(List<int> equipos, FormatoPartidos formatoPartidos, TipoCalendarioEliminatorio tipoCalendario) : this(0, []) =>
        GenerarCalendarioEliminatorio(equipos, formatoPartidos, tipoCalendario);

    void GenerarCalendarioEliminatorio(List<int> equipos, FormatoPartidos formatoPartidos, TipoCalendarioEliminatorio tipoCalendario)
    {
        var pairs = tipoCalendario == TipoCalendarioEliminatorio.Aleatorio ? OuterPairs(Shuffled(equipos)) : Neighbours(equipos);
        JornadasTotales = formatoPartidos == FormatoPartidos.IdaVuelta ? 2 : 1;
        Encuentros[1] = [.. pairs.Select(pair => new Encuentro(pair.Home, pair.Away))];
        // The winners are found by comparing the legs place by place, so the order must be the same.
        if (JornadasTotales == 2) Encuentros[2] = [.. pairs.Select(pair => new Encuentro(pair.Away, pair.Home))];
    }

    /// <summary>The first plays the last, the second the last but one, and so on.</summary>
    static List<(int Home, int Away)> OuterPairs(List<int> places) =>
        [.. Enumerable.Range(0, places.Count / 2).Select(i => (places[i], places[places.Count - 1 - i]))];

    static List<(int Home, int Away)> Neighbours(List<int> teams) =>
        [.. Enumerable.Range(0, teams.Count / 2).Select(i => (teams[2 * i], teams[2 * i + 1]))];

    static List<Encuentro> RoundOf(List<int> places, int day) =>
    [
        .. from pair in OuterPairs(places)
           where pair.Home != DayOff && pair.Away != DayOff
           select day % 2 == 0 ? new Encuentro(pair.Home, pair.Away) : new Encuentro(pair.Away, pair.Home),
    ];

    /// <summary>All but the first move on by one place, so that nobody meets twice before the round is complete.</summary>
    static void Rotate(List<int> places)
    {
        places.Add(places[1]);
        places.RemoveAt(1);
    }

    static List<int> Shuffled(List<int> teams)
    {
        var left = new List<int>(teams);
        var order = new List<int>(teams.Count);
        while (left.Count > 0)
        {
            var drawn = Dice.Whole(0, left.Count);
            order.Add(left[drawn]);
            left.RemoveAt(drawn);
        }
        return order;
    }
}
