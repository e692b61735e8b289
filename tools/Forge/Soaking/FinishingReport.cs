using Game.Testing;

namespace Forge.Soaking;

/// <summary>How many of the plays that were meant as goals a player scores at the first try, as his career goes on.</summary>
static class FinishingReport
{
    const int NameWidth = 14, CellWidth = 14;
    /// <summary>The matchdays with which the columns end.</summary>
    static readonly int[] ends = [3, 10, 20, 40, int.MaxValue];

    public static void Head()
    {
        Console.WriteLine("Goals from the plays that were meant as goals, by matchday, of those that came to a shot, and by difficulty");
        Line("", [.. ends.Select((end, i) => $"{StartOf(i)} {(end == int.MaxValue ? "on" : $"to {end}")}"), "all", "shots"]);
    }

    public static void Row(string name, IReadOnlyList<Finishing.Play> plays) => Line(name,
    [
        .. ends.Select((end, i) => Share(plays.Where(play => play.Matchday >= StartOf(i) && play.Matchday <= end))),
        Share(plays),
        Share(plays.Where(play => play.CameToShot)),
        string.Join(", ", plays.GroupBy(play => play.Difficulty).OrderBy(some => some.Key).Select(some => $"{some.Key} {Share(some)}")),
    ]);

    static int StartOf(int column) => column == 0 ? 1 : ends[column - 1] + 1;

    static string Share(IEnumerable<Finishing.Play> some) =>
        some.Any() ? $"{100 * some.Average(play => play.IsGoal ? 1f : 0):0} % of {some.Count()}" : "";

    static void Line(string name, IEnumerable<string> cells) =>
        Console.WriteLine((name.PadRight(NameWidth) + string.Concat(cells.Select(cell => cell.PadRight(CellWidth)))).TrimEnd());
}
