using Game.Testing;

namespace Forge.Figures;

/// <summary>
/// Compares single matchdays of an early and a late season, as seasons differ in length. The years between are simulated.
/// </summary>
sealed class LateSeason : Figure
{
    const int Early = 2, Late = 20, Matchdays = 9;

    public override string Name => "career: a paper matchday in the twentieth season, in the second";
    public override string Budget => "a tenth longer at most";

    public override string Measure()
    {
        using var life = new Life(seed: 1, isOnPaper: true);
        // The first season warms up.
        MatchdayIn(life, season: 1);
        var (early, late) = (MatchdayIn(life, Early), MatchdayIn(life, Late));
        return $"{late:0} ms, {early:0} ms ({late / early - 1:+0%;-0%})";
    }

    static double MatchdayIn(Life life, int season)
    {
        while (Life.Season.AñoActual < season)
        {
            life.Game.SkipMatchdays(int.MaxValue);
            SeasonChange.Begin();
            life.Game.Restart();
        }
        return Median(life.LiveMatchday, Matchdays);
    }
}
