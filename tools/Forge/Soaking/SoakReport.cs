namespace Forge.Soaking;

/// <summary>Prints how tries ended. Goals should fall from the left column to the right.</summary>
static class SoakReport
{
    const int NameWidth = 36, CellWidth = 12;
    /// <summary>From this many metres between man and ball on, a first touch looks like a miss.</summary>
    const float WideTouch = 0.8f;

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
        Line("", ["difficulty", "shots", "goals", "out", "lost", "offside", "other man", "seconds", "touch, m"]);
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
                Share(tries, attempt => attempt.WentToAnother),
                $"{tries.Average(attempt => attempt.Seconds):0.0}",
                $"{tries.Max(attempt => attempt.WidestTouch):0.0}",
                string.Join(", ", kicks),
            ]);
        }
    }

    /// <summary>The same tries at several frame rates. A play's figures should be alike in all columns.</summary>
    public static void ByRate(List<(int Rate, List<Attempt> Attempts)> soaks)
    {
        Line("shots/goals, % at", [.. soaks.Select(soak => $"{soak.Rate}"), "apart by"]);
        foreach (var play in soaks[0].Attempts.Select(attempt => attempt.Play).Distinct()) Row(play.Name, attempt => attempt.Play == play);
        Row("all", _ => true);
        Line("plays with a wide touch", soaks.Select(soak =>
            $"{soak.Attempts.Where(attempt => attempt.WidestTouch > WideTouch).DistinctBy(attempt => attempt.Play).Count()}"));

        void Row(string name, Predicate<Attempt> belongs)
        {
            var tries = soaks.ConvertAll(soak => soak.Attempts.FindAll(belongs));
            var shots = tries.ConvertAll(some => Percent(some, attempt => attempt.CameToShot));
            var goals = tries.ConvertAll(some => Percent(some, attempt => attempt.Outcome == Outcome.Goal));
            var apart = Math.Max(shots.Max() - shots.Min(), goals.Max() - goals.Min());
            Line(name, [.. shots.Zip(goals, (shot, goal) => $"{shot:0}/{goal:0}"), $"{apart:0}"]);
        }
    }

    public static void Faults(List<Fault> faults)
    {
        foreach (var same in faults.GroupBy(fault => (fault.Play, fault.What)))
            Console.WriteLine($"  {same.Key.Play}, {same.Count()} times, first at {same.First().When}: {same.Key.What}");
    }

    static string Share(List<Attempt> attempts, params Outcome[] outcomes) =>
        Share(attempts, attempt => outcomes.Contains(attempt.Outcome));
    static string Share(List<Attempt> attempts, Func<Attempt, bool> counts) => $"{Percent(attempts, counts):0} %";
    static float Percent(List<Attempt> attempts, Func<Attempt, bool> counts) => 100f * attempts.Count(counts) / attempts.Count;

    static void Line(string name, IEnumerable<string> cells) =>
        Console.WriteLine((name.PadRight(NameWidth) + string.Concat(cells.Select(cell => cell.PadRight(CellWidth)))).TrimEnd());
}
