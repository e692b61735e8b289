/*
 * Prints tables about soak attempts to the console, with percentages, averages and counts worked
 * out from lists of Attempt. ByKind sets difficulties side by side, ByPlay gives each play a row,
 * SideBySide compares setups, and Faults lists repeated faults once with their count. The three
 * tables build their cells as strings and hand them to Line, which alone sets the column widths,
 * so headings and figures line up only if both come in the same order.
 */
using Game.Testing;

namespace Forge.Soaking;

/// <summary>Prints how tries ended. Goals should fall from the left column to the right.</summary>
static class SoakReport
{
    const int NameWidth = 36, CellWidth = 12;
    /// <summary>From this many metres between man and ball on, a first touch looks like a miss.</summary>
    const float WideTouch = 0.8f;

    public static void ByKind(List<Attempt> attempts)
    {
        // Taken from all attempts, so that the tables of all kinds share the same columns, even
        // where a kind lacks a difficulty.
        var difficulties = attempts.Select(attempt => attempt.Difficulty).Distinct().Order().ToList();
        Line("", difficulties.Select(difficulty => $"{difficulty}"));
        foreach (var kind in attempts.GroupBy(attempt => attempt.Play.Kind)) Table(kind.Key, [.. kind], difficulties);
        Table("all with swipes", attempts.FindAll(attempt => !attempt.Play.IsAutomatic), difficulties);
    }

    static void Table(string title, List<Attempt> attempts, List<SCSequenceDifficulty> difficulties)
    {
        Row($"{title}, goals", some => Share(some, Outcome.Goal));
        Row("  saved", some => Share(some, Outcome.Saved));
        Row("  out", some => Share(some, Outcome.Out));
        Row("  lost or offside", some => Share(some, Outcome.Lost, Outcome.Offside));
        Row("  seconds", some => $"{some.Average(attempt => attempt.Seconds):0.0}");

        // A difficulty without attempts gets an empty cell. This also keeps the cell functions
        // from an empty list, on which Average throws and Percent divides zero by zero.
        void Row(string name, Func<List<Attempt>, string> cell) => Line(name, difficulties
            .Select(difficulty => attempts.FindAll(attempt => attempt.Difficulty == difficulty))
            .Select(some => some.Count > 0 ? cell(some) : ""));
    }

    /// <summary>For the author of a play: whether it comes to a shot at all, and how it fails.</summary>
    public static void ByPlay(List<Attempt> attempts)
    {
        Line("", ["difficulty", "shots", "goals", "out", "lost", "offside", "to nearest", "seconds", "touch, m"]);
        foreach (var play in attempts.GroupBy(attempt => attempt.Play))
        {
            // Attempts without a kick are left out. Two of kick "a" and one of "b" read "2 a, 1
            // b", in a last cell that has no heading.
            var kicks = play.Where(attempt => attempt.Kick != "").CountBy(attempt => attempt.Kick);
            var told = string.Join(", ", kicks.Select(kick => $"{kick.Value} {kick.Key}"));
            Line(play.Key.Name, [$"{play.Key.Difficulty}", .. Figures([.. play]), told]);
        }
        // The names of the bands sort alphabetically into rising difficulty, with the automatic
        // plays first. A renamed band can change the order of the rows. The empty first cell
        // stands under "difficulty".
        foreach (var band in attempts.GroupBy(attempt => BandOf(attempt.Play)).OrderBy(band => band.Key))
            Line(band.Key, ["", .. Figures([.. band])]);
    }

    /// <summary>
    /// Eight cells in the order of ByPlay's headings from "shots" to "touch, m". The last is the
    /// widest touch of any try, not an average. Tries must not be empty.
    /// </summary>
    static string[] Figures(List<Attempt> tries) =>
    [
        Share(tries, attempt => attempt.CameToShot),
        .. new[] { Outcome.Goal, Outcome.Out, Outcome.Lost, Outcome.Offside }.Select(outcome => Share(tries, outcome)),
        PassesToNearest(tries),
        $"{tries.Average(attempt => attempt.Seconds):0.0}",
        $"{tries.Max(attempt => attempt.WidestTouch):0.0}",
    ];

    static string PassesToNearest(List<Attempt> tries)
    {
        // Weighs each pass alike, not each try: 1 of 1 and 2 of 4 passes to the nearest give 3 of
        // 5, so 60 %. Without passes the cell stays empty.
        var passes = tries.Sum(attempt => attempt.Passes);
        return passes == 0 ? "" : $"{100f * tries.Sum(attempt => attempt.PassesToNearest) / passes:0} %";
    }

    /// <summary>A column for each setup, and how far the figures of each play lie apart.</summary>
    public static void SideBySide(Comparison comparison, IEnumerable<string> headings)
    {
        Line("shots/goals, %", [.. headings, "tries", "apart by"]);
        foreach (var play in comparison.Plays) Row(play.Name, one => one == play);
        foreach (var band in comparison.Plays.Select(BandOf).Distinct().Order()) Row(band, play => BandOf(play) == band);
        // Counts plays, not attempts: a play with three touches wider than 0.8 m counts once in
        // its column.
        Line("plays with a wide touch", comparison.Columns(_ => true).Select(attempts =>
            $"{attempts.Where(attempt => attempt.WidestTouch > WideTouch).DistinctBy(attempt => attempt.Play).Count()}"));

        void Row(string name, Predicate<StoredPlay> belongs)
        {
            var columns = comparison.Columns(belongs);
            var cells = columns.Select(some => $"{Percent(some, one => one.CameToShot):0}/{Percent(some, one => one.IsGoal):0}");
            // The number of tries is that of the first setup alone.
            Line(name, [.. cells, $"{columns[0].Count}", $"{Gap.Widest(columns)}"]);
        }
    }

    /// <summary>The first plays of a career are easy. From difficulty 4 on a pass can be lost.</summary>
    static string BandOf(StoredPlay play) => play.Difficulty switch
    {
        0 => "all automatic",
        1 => "all of difficulty 1",
        < 4 => "all of difficulty 2 and 3",
        _ => "all of difficulty 4 and more",
    };

    public static void Faults(List<Fault> faults)
    {
        // A fault is the same when both play and text agree; the time shown is that of the first
        // one in the list.
        foreach (var same in faults.GroupBy(fault => (fault.Play, fault.What)))
            Console.WriteLine($"  {same.Key.Play}, {same.Count()} times, first at {same.First().When}: {same.Key.What}");
    }

    static string Share(List<Attempt> attempts, params Outcome[] outcomes) =>
        Share(attempts, attempt => outcomes.Contains(attempt.Outcome));
    static string Share(List<Attempt> attempts, Func<Attempt, bool> counts) => $"{Percent(attempts, counts):0} %";
    /// <summary>
    /// From 0 to 100. With 3 of 8 attempts counted it gives 37.5, which the callers round for
    /// display.
    /// </summary>
    static float Percent(List<Attempt> attempts, Func<Attempt, bool> counts) => 100f * attempts.Count(counts) / attempts.Count;

    /// <summary>
    /// Padding never cuts, so a cell of 12 characters or more touches the next one, and a longer
    /// one pushes the rest of its row to the right.
    /// </summary>
    static void Line(string name, IEnumerable<string> cells) =>
        Console.WriteLine((name.PadRight(NameWidth) + string.Concat(cells.Select(cell => cell.PadRight(CellWidth)))).TrimEnd());
}
