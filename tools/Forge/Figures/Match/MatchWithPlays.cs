/*
 * Runs ten matches with their plays from a fixed seed and reports how much faster than real time
 * they went.
 */
using Forge.Soaking;

namespace Forge.Figures;

sealed class MatchWithPlays : Figure
{
    const int Matches = 10;

    public override string Name => "match: with its plays, without drawing";
    public override string Budget => "50 x real time";

    public override string Measure()
    {
        using var matches = new PlayedMatchSoaker(seed: 1);
        matches.Run(Matches);
        return $"{matches.TimesRealTime:0} x real time";
    }
}
