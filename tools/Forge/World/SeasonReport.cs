/*
 * Prints what a season brought: champions, clubs that changed division, finals and the player's
 * results. The constructor notes the division of each club, and Print compares it with the
 * division at that moment, so the report must be made before the clubs move and printed after.
 * PrintTable needs no report: it writes the tables or matches of one competition.
 */
namespace Forge.World;

/// <summary>A season as a newspaper would sum it up.</summary>
sealed class SeasonReport(Temporada season)
{
    readonly Dictionary<int, int> divisionBefore = DivisionsOf(season);

    static OrderedDictionary<int, EquipoBase> Teams => AuthoredWorld.Data.Equipos;

    IEnumerable<Liga> Leagues => season.CompeticionesTemporada.Values.OfType<Liga>().OrderBy(league => league.Division);

    /// <summary>
    /// A club in more than one league keeps the first one met; without DistinctBy, ToDictionary
    /// would throw.
    /// </summary>
    static Dictionary<int, int> DivisionsOf(Temporada season) =>
        season.CompeticionesTemporada.Values.OfType<Liga>()
            .SelectMany(league => league.EquiposCompeticion.Select(club => (club, league.Division))).DistinctBy(entry => entry.club)
            .ToDictionary(entry => entry.club, entry => entry.Division);

    public void Print(double seconds)
    {
        Console.WriteLine($"Season {season.AñoActual} ({seconds:0.00} s)");
        // The first row of each table is taken as the champion, so the tables must already be in
        // order of rank.
        Line("Champions",
            Leagues.Select(league => $"{Teams[league.Clasificacion!.DatosClasificacion[0].EquipoID].Nombre} ({PhaseOf(league)})"));
        var now = DivisionsOf(season);
        // A lower number is a higher division, so from 2 to 1 is up. A club without an earlier
        // league gets 0 here and int.MaxValue below, and so lands in neither list.
        Line("Up", now.Where(club => club.Value < divisionBefore.GetValueOrDefault(club.Key)).Select(NameAndDivision));
        Line("Down", now.Where(club => club.Value > divisionBefore.GetValueOrDefault(club.Key, int.MaxValue)).Select(NameAndDivision));
        // Only the last phase of a group counts, and only if it is a finished knockout; a group
        // that ends in a league gets no line.
        foreach (var final in season.CompetitionGroups.Values.Select(group => season.CompeticionesTemporada[group.GetLastPhaseID()])
            .OfType<FaseEliminatoria>().Where(final => final.CompeticionFinalizada))
            Line(NameOf(final), [ResultOf(final)]);
        Line("The player", AuthoredWorld.Data.SeasonsHistory.GetValueOrDefault(season.AñoActual, []).Select(OutcomeOf));
    }

    static void Line(string title, IEnumerable<string> what)
    {
        // An empty list leaves out the whole line, title included.
        if (string.Join(", ", what) is var text and not "") Console.WriteLine($"  {title,-24} {text}");
    }

    static string NameAndDivision(KeyValuePair<int, int> club) => $"{Teams[club.Key].Nombre} (to {club.Value})";

    static string ResultOf(FaseEliminatoria final)
    {
        var match = final.Calendario!.Encuentros[1][0];
        // A negative number means that the match itself had no winner. The club that went through
        // is then named, as in "A 1-1 B, A on penalties".
        var shootOut = match.GetWinningTeam() < 0 ? $", {Teams[final.EquiposClasificados[0]].Nombre} on penalties" : "";
        return $"{Teams[match.EquipoLocalID].Nombre} {match.GolesLocal}-{match.GolesVisitante} "
            + $"{Teams[match.EquipoVisitanteID].Nombre}{shootOut}";
    }

    /// <summary>
    /// The first case that fits decides, so a league that was won reads "won" and not "place 1".
    /// </summary>
    static string OutcomeOf(CompetitionHistory entry) =>
        $"{entry.TeamName}: {Texts.Get($"K_{entry.CompetitionNameID}")} " + entry switch
        {
            { CompetitionWon: true } => "won",
            { CompetitionType: TipoCompeticion.Liga } => $"place {entry.CompetitionResult}",
            _ => $"out in {Texts.Get($"K_{entry.CompetitionPhaseInfoID}")}",
        };

    /// <summary>All tables of a competition, or the matches of a cup round.</summary>
    public static void PrintTable(CompeticionBase competition)
    {
        Console.WriteLine($"\n{NameOf(competition)}, {PhaseOf(competition)}");
        foreach (var (table, _) in SeasonRules.TablesOf(competition)) PrintTable(table);
        if (competition is FaseEliminatoria { Calendario: { } calendar })
            foreach (var match in calendar.Encuentros.Values.SelectMany(day => day))
                Console.WriteLine($"  {Teams[match.EquipoLocalID].Nombre,28} {match.GolesLocal}-{match.GolesVisitante} "
                    + $"{Teams[match.EquipoVisitanteID].Nombre}");
    }

    static void PrintTable(Clasificacion table)
    {
        Console.WriteLine($"  {"",2} {"",-28} {"P",3} {"W",3} {"D",3} {"L",3} {"F",4} {"A",4} {"Pts",4}  strength");
        // Places are counted from the order of the rows, so clubs level on points still get
        // different ones.
        var place = 0;
        foreach (var row in table.DatosClasificacion)
            Console.WriteLine($"  {++place,2} {Teams[row.EquipoID].Nombre,-28} {row.PartidosJugados,3} {row.PartidosGanados,3} "
                + $"{row.PartidosEmpatados,3} {row.PartidosPerdidos,3} {row.GolesFavor,4} {row.GolesContra,4} {row.Puntos,4}  "
                + $"{Teams[row.EquipoID].Fuerza,3}");
    }

    static string NameOf(CompeticionBase competition) => Texts.Get($"K_{competition.NameID}");
    static string PhaseOf(CompeticionBase competition) => Texts.Get($"K_{competition.PhaseInfo}");
}
