/*
 * Collects the scores of played league matches, season by season, through Count, and prints them
 * through Print as one row for each division number, whichever league they come from.
 */
namespace Forge.World;

/// <summary>How the matches of each division have ended, beside what real football gives.</summary>
sealed class LeagueScores
{
    readonly List<(int Division, int Home, int Away)> scores = [];

    /// <summary>
    /// Adds to what is already there, so a season counted twice weighs double. A league without a
    /// calendar adds nothing.
    /// </summary>
    public void Count(Temporada season) => scores.AddRange(
        from league in season.CompeticionesTemporada.Values.OfType<Liga>()
        from match in league.Calendario?.Encuentros.Values.SelectMany(day => day) ?? []
        where match.EncuentroJugado
        select (league.Division, match.GolesLocal, match.GolesVisitante));

    public void Print()
    {
        Line("", "matches", "goals", "draws", "home wins", "1-1");
        foreach (var division in scores.GroupBy(score => score.Division).OrderBy(division => division.Key))
        {
            Line($"Division {division.Key}", $"{division.Count()}", $"{division.Average(score => score.Home + score.Away):0.00}",
                Share((home, away) => home == away), Share((home, away) => home > away), Share((home, away) => (home, away) == (1, 1)));

            // The mean of 100 for a hit and 0 for a miss is the percentage: one draw in four
            // matches gives 25.0 %.
            string Share(Func<int, int, bool> counts) => $"{division.Average(score => counts(score.Home, score.Away) ? 100 : 0):0.0} %";
        }
        Line("Real football", "", "2.7", "25 %", "45 %", "12 %");
    }

    static void Line(string name, params string[] cells) =>
        Console.WriteLine($"{name,-14}{string.Concat(cells.Select(cell => $"{cell,11}"))}");
}
