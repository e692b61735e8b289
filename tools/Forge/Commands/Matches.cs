using Forge.Soaking;

namespace Forge.Commands;

sealed class Matches : Command
{
    public override string Name => "matches";
    public override string Options => "COUNT [--seed N] [--played | --first-seasons]";
    public override string What =>
        "plans and runs matches without their plays, or with --played swipes through them without a window. " +
        "--first-seasons tells what COUNT new players meet: results, plans, and how often a play comes again";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var count = arguments.Count(1000);
        var seed = arguments.Number("seed", 1);
        if (arguments.Has("first-seasons"))
        {
            new FirstSeasons().Run(count, seed);
            return 0;
        }
        using MatchSoaker soaker = arguments.Has("played") ? new PlayedMatchSoaker(seed) : new PaperMatchSoaker(seed);
        soaker.Run(count);
        soaker.Report();
        return soaker.Faults.Count == 0 ? 0 : 1;
    }
}
