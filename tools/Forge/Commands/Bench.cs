using System.Text.RegularExpressions;

namespace Forge.Commands;

/// <summary>Machines differ, and a busy one is slower still: each time is also told as a multiple of a baseline of the same run.</summary>
sealed partial class Bench : Command
{
    public override string Name => "bench";
    public override string Options => "[WORD]";
    public override string What => "prints the performance figures, or those with a word in their name";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var word = arguments.Plain.FirstOrDefault() ?? "";
        var figures = Types.OneOfEach<Figure>().Where(figure => figure.Name.Contains(word, StringComparison.OrdinalIgnoreCase));
        var baseline = Figure.Median(PlainArithmetic, times: 9);
        Print("what", "measured", "baselines", "budget");
        Print("baseline: 10 million steps of plain arithmetic", $"{baseline:0.0} ms", "1", "10 ms where the budgets were set");
        var code = 0;
        foreach (var figure in figures.OrderBy(figure => figure.Name, StringComparer.Ordinal))
        {
            try
            {
                var measured = figure.Measure();
                Print(figure.Name, measured, Ratio(measured, baseline), figure.Budget);
            }
            catch (Exception error) when (error is ContentException or TimeoutException or Game.Testing.StuckException)
            {
                // One figure that fails does not stop the others from being measured.
                Print(figure.Name, "FAILED", "", error.Message);
                code = 1;
            }
        }
        return code;
    }

    static void Print(string what, string measured, string ratio, string budget) =>
        Console.WriteLine($"{what,-62} {measured,-44} {ratio,9}  {budget}");

    /// <summary>Empty for a figure that does not begin with a time.</summary>
    static string Ratio(string measured, double baselineMilliseconds)
    {
        if (LeadingTime().Match(measured) is not { Success: true } time) return "";
        var milliseconds = double.Parse(time.Groups["number"].Value) * (time.Groups["unit"].Value == "s" ? 1000 : 1);
        return $"{milliseconds / baselineMilliseconds:0.00}";
    }

    static void PlainArithmetic()
    {
        var sum = 1.0;
        for (var i = 1; i < 10_000_000; i++) sum += 1.0 / i;
        GC.KeepAlive(sum);
    }

    [GeneratedRegex(@"^(?<number>[\d.,]+) (?<unit>m?s)\b")]
    private static partial Regex LeadingTime();
}
