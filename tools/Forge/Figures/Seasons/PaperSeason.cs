using System.Diagnostics;
using Game.Testing;

namespace Forge.Figures;

sealed class PaperSeason : Figure
{
    public override string Name => "career: a season on paper, through the real screens";
    public override string Budget => "30 s";

    public override string Measure()
    {
        using var life = new Life(seed: 1, isOnPaper: true);
        var watch = Stopwatch.StartNew();
        life.LiveSeason();
        return $"{watch.Elapsed.TotalSeconds:0.0} s, {life.Person.Matchdays} matchdays";
    }
}
