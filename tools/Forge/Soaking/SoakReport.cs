namespace Forge.Soaking;

/// <summary>Prints how tries ended. Goals should fall from the left column to the right.</summary>
static class SoakReport
{
    const int NameWidth = 36, CellWidth = 12;

    public static void ByKind(List<Attempt> attempts)
    {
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

        void Row(string name, Func<List<Attempt>, string> cell) => Line(name, difficulties
            .Select(difficulty => attempts.FindAll(attempt => attempt.Difficulty == difficulty))
            .Select(some => some.Count > 0 ? cell(some) : ""));
    }

    /// <summary>For the author of a play: whether it comes to a shot at all, and how it fails.</summary>
    public static void ByPlay(List<Attempt> attempts)
    {
        Outcome[] told = [Outcome.Goal, Outcome.Out, Outcome.Lost, Outcome.Offside];
        Line("", ["difficulty", "shots", "goals", "out", "lost", "offside", "seconds", "touch, m"]);
        foreach (var play in attempts.GroupBy(attempt => attempt.Play))
        {
            List<Attempt> tries = [.. play];
            var kicks =
                tries.Where(attempt => attempt.Kick != "").CountBy(attempt => attempt.Kick).Select(kick => $"{kick.Value} {kick.Key}");
            Line(play.Key.Name,
            [
                $"{play.Key.Difficulty}",
                Share(tries, attempt => attempt.CameToShot),
                .. told.Select(outcome => Share(tries, outcome)),
                $"{tries.Average(attempt => attempt.Seconds):0.0}",
                $"{tries.Max(attempt => attempt.WidestTouch):0.0}",
                string.Join(", ", kicks),
            ]);
        }
    }

    public static void Faults(List<Fault> faults)
    {
        foreach (var same in faults.GroupBy(fault => (fault.Play, fault.What)))
            Console.WriteLine($"  {same.Key.Play}, {same.Count()} times, first at {same.First().When}: {same.Key.What}");
    }

    static string Share(List<Attempt> attempts, params Outcome[] outcomes) =>
        Share(attempts, attempt => outcomes.Contains(attempt.Outcome));
    static string Share(List<Attempt> attempts, Func<Attempt, bool> counts) => $"{100f * attempts.Count(counts) / attempts.Count:0} %";

    static void Line(string name, IEnumerable<string> cells) =>
        Console.WriteLine((name.PadRight(NameWidth) + string.Concat(cells.Select(cell => cell.PadRight(CellWidth)))).TrimEnd());
}
