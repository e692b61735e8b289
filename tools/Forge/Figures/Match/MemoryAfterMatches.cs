using Game.Testing;

namespace Forge.Figures;

/// <summary>Without a window, so it counts the game's objects. MatchLoad has the graphics card and the whole process.</summary>
sealed class MemoryAfterMatches : Figure
{
    const int Few = 10, Many = 50;

    public override string Name => "career: objects kept after 10 and after 50 paper matches";
    public override string Budget => "a tenth more at most";

    public override string Measure()
    {
        using var life = new Life(seed: 1, isOnPaper: true);
        var (early, late) = (MegabytesAfter(life, Few), MegabytesAfter(life, Many));
        return $"{early:0.0} MB, {late:0.0} MB ({late / early - 1:+0%;-0%})";
    }

    static double MegabytesAfter(Life life, int matchdays)
    {
        while (life.Person.Matchdays < matchdays) life.LiveMatchday();
        life.Game.Game.ForgetLog();
        return GC.GetTotalMemory(forceFullCollection: true) / (1024.0 * 1024);
    }
}
