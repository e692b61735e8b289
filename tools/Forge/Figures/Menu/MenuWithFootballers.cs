using Engine.Testing;

namespace Forge.Figures;

/// <summary>A script runs 60 frames a second, and in software the footballers are drawn anew in every second one.</summary>
sealed class MenuWithFootballers : Figure
{
    const string Script = """
        wait 1
        measure 120
        tap Button_Hide
        wait 3
        measure 120
        """;

    public override string Name => "menu: a new picture of two footballers; a frame with both hidden";
    public override string Budget => "33.3 ms; hidden, as a menu at rest";

    public override string Measure()
    {
        var costs = FrameCosts.AllIn(PlayInWindow(Script, "--scene TwoFootballers")).ToList();
        var (shown, hidden) = (costs[0], costs[1]);
        return $"{2 * shown.Milliseconds - hidden.Milliseconds:0.0} ms; {hidden.Summary}";
    }
}
