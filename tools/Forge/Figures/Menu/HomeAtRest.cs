namespace Forge.Figures;

sealed class HomeAtRest : HomeFigure
{
    public override string Name => "menu: a frame of Home at rest";
    public override string Budget => "16.7 ms, nothing allocated";

    public override string Measure() => AtHome("measure 240").Last().Summary;
}
