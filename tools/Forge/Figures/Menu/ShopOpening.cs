using Engine.Testing;

namespace Forge.Figures;

sealed class ShopOpening : Figure
{
    /// <summary>The page slides in, with tiles and pictures that have never been shown.</summary>
    const string Script = """
        expect Button_Shop
        wait 2
        tap Button_Shop
        measure 30
        """;

    public override string Name => "menu: a frame of the shop's first showing";
    public override string Budget => "33.3 ms";

    public override string Measure() => FrameCosts.AllIn(PlayInWindow(Script, "--career Alex")).Last().Summary;
}
