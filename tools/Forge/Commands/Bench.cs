namespace Forge.Commands;

sealed class Bench : Command
{
    public override string Name => "bench";
    public override string Options => "[WORD]";
    public override string What => "prints the performance figures, or those with a word in their name";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var word = arguments.Plain.FirstOrDefault() ?? "";
        Console.WriteLine($"{"what",-56} {"measured",-26} budget");
        Console.WriteLine($"{"this machine: 10 million steps of plain arithmetic",-56} {Baseline(),-26} 10 ms on the machine that the budgets were set on");
        foreach (var figure in Discovery.All<Figure>().Where(figure => figure.Name.Contains(word, StringComparison.OrdinalIgnoreCase)).OrderBy(figure => figure.Name, StringComparer.Ordinal))
            Console.WriteLine($"{figure.Name,-56} {figure.Measure(),-26} {figure.Budget}");
        return 0;
    }

    /// <summary>Machines differ, and a busy one is slower still: read all figures beside this one.</summary>
    static string Baseline()
    {
        var sum = 1.0;
        var taken = new List<double>();
        for (var run = 0; run < 9; run++)
        {
            var watch = System.Diagnostics.Stopwatch.StartNew();
            for (var i = 1; i < 10_000_000; i++) sum += 1.0 / i;
            taken.Add(watch.Elapsed.TotalMilliseconds);
        }
        return sum > 0 ? $"{taken.Order().ElementAt(4):0.0} ms" : "";
    }
}
