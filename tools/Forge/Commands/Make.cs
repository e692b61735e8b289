using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Forge.Commands;

/// <summary>Part of the build: what is wrong in the content is an error of the build, with file and line.</summary>
sealed class Make : Command
{
    public override string Name => "make";
    public override string Options => "[--quiet]";
    public override string What => "makes what the game loads from its sources, and checks all content";

    public override int Run(Arguments arguments)
    {
        var faults = 0;
        foreach (var recipe in Types.OneOfEach<Recipe>().OrderBy(recipe => recipe.Name, StringComparer.Ordinal))
        {
            var watch = Stopwatch.StartNew();
            try { if (recipe.MakeIfChanged()) Console.WriteLine($"made {recipe.Name} in {watch.Elapsed.TotalSeconds:0.0} s"); }
            catch (ContentException error)
            {
                Report(error.Message);
                faults++;
            }
        }
        if (faults > 0) return 1;
        return new CheckContent().Run(arguments);
    }

    /// <summary>In the form that the build shows as an error: "file(line): error FORGE: what".</summary>
    internal static void Report(string fault)
    {
        var match = Regex.Match(fault, @"^(?<file>[^:\s]+):(?<line>\d+): (?<what>.*)$", RegexOptions.Singleline);
        var place = match.Success ? $"{match.Groups["file"]}({match.Groups["line"]})" : "content ";
        Console.WriteLine($"{place}: error FORGE: {(match.Success ? match.Groups["what"].Value : fault)}");
    }
}
