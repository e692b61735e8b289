using Engine.Testing;
using Game.Testing;

namespace Forge.Figures;

/// <summary>All that the process holds at Home, the software driver and its libraries included. It takes about ten minutes.</summary>
sealed class MemoryInWindow : Figure
{
    const int Few = 10, Many = 50;
    const int MostSeconds = 3600;

    public override string Name => "career: all memory in the window after 10 and 50 real matches";
    public override string Budget => "500 MB, a tenth more at most";

    public override string Measure()
    {
        using var journey = new Journey { Program = Journey.Built("tests/Browser", "Browser.dll"), MostSeconds = MostSeconds };
        if (journey.Start($"--matches {Many}", HiddenScreen.Name) != 0) throw new ContentException(journey.Errors);
        var megabytes = FrameCosts.AllIn(journey.Output).Select(costs => costs.Megabytes).ToList();
        var (early, late) = (megabytes[Few - 1], megabytes[Many - 1]);
        return $"{early:0} MB, {late:0} MB ({late / early - 1:+0%;-0%}); the most {megabytes.Max():0}";
    }
}
