namespace Forge.Figures;

sealed class MenuScrolled : Figure
{
    /// <summary>To the end and back, so that every row was seen, then a flick after which the list runs on by itself.</summary>
    const string Script = """
        swipe 0.5 0.9 0.5 0.2 0.1
        wait 1.5
        swipe 0.5 0.2 0.5 0.9 0.1
        wait 1.5
        swipe 0.5 0.9 0.5 0.3 0.15
        measure 45
        """;

    public override string Name => "menu: a frame of a list being scrolled";
    public override string Budget => "33.3 ms";

    public override string Measure() => InWindow("ManyWidgets", Script).Summary;
}
