namespace Forge.Figures;

sealed class PagesDragged : HomeFigure
{
    /// <summary>To the next page and back, so that both were seen, then a flick after which the pages run on by themselves.</summary>
    const string Script = """
        tap Container_Resp/Button_Training
        wait 1
        tap Container_Resp/Button_Home
        wait 1
        swipe 0.2 0.3 0.6 0.3 0.15
        measure 15
        """;

    public override string Name => "menu: a frame between two pages";
    public override string Budget => "33.3 ms";

    public override string Measure() => AtHome(Script).Last().Summary;
}
