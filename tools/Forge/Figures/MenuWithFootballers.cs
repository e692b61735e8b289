using Engine.Testing;

namespace Forge.Figures;

sealed class MenuWithFootballers : Figure
{
    const string Script = """
        wait 1
        measure 120
        tap Button_Hide
        wait 3
        measure 120
        """;

    public override string Name => "menu: a frame with two footballers, and with both hidden";
    public override string Budget => "33.3 ms; hidden, as a menu at rest";

    public override string Measure() =>
        string.Join("; ", FrameCosts.AllIn(PlayInWindow(Script, "--scene TwoFootballers")).Select(costs => costs.Summary));
}
