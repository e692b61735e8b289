/*
 * Runs ten thousand matches on paper, from a fixed seed, and reports how many were done in a
 * second.
 */
using Forge.Soaking;

namespace Forge.Figures;

sealed class MatchWithoutPlays : Figure
{
    const int Matches = 10_000;

    public override string Name => "match: planned and run without its plays";
    public override string Budget => "5,000 a second";

    public override string Measure()
    {
        using var matches = new PaperMatchSoaker(seed: 1);
        matches.Run(Matches);
        return $"{matches.MatchesASecond:#,0} a second";
    }
}
