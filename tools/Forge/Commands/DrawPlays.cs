using Engine.Testing;
using Forge.Plays;

namespace Forge.Commands;

sealed class DrawPlays : Command
{
    public override string Name => "plays";
    public override string Options => "[WORD]";
    public override string What => "draws the plans of all plays, or of those with a word in their name or kind, into artifacts/plays";

    public override int Run(Arguments arguments)
    {
        var word = arguments.Plain.FirstOrDefault() ?? "";
        var plans = PlayReader.ReadAll().Where(plan => $"{plan.Name} {plan.Type}".Contains(word, StringComparison.OrdinalIgnoreCase));
        foreach (var kind in plans.GroupBy(plan => $"{plan.Table}-{plan.Type}"))
        {
            var file = Artifacts.PathOf($"plays/{kind.Key}.png");
            Storage.WriteSafely(file, PlayDrawing.Draw([.. kind]));
            Console.WriteLine($"{kind.Count()} plays in {Path.GetRelativePath(Environment.CurrentDirectory, file)}");
        }
        return 0;
    }
}
