namespace Forge.Figures;

sealed class PageFirstShown : HomeFigure
{
    const int FramesOfAMove = 20;

    static readonly string[] pages = ["Training", "Shop", "Social", "Events"];

    public override string Name => "menu: the longest frame while a page is first shown";
    public override string Budget => "100 ms";

    public override string Measure()
    {
        var eachFrame = string.Concat(Enumerable.Repeat("measure 1\n", FramesOfAMove));
        var frames = AtHome(string.Concat(pages.Select(page => $"tap Container_Resp/Button_{page}\n{eachFrame}wait 1\n")));
        return $"{frames.Max(frame => frame.Milliseconds):0} ms";
    }
}
