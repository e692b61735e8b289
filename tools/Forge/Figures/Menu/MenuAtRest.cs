namespace Forge.Figures;

sealed class MenuAtRest : Figure
{
    public override string Name => "menu: a frame of 200 widgets at rest";
    public override string Budget => "16.7 ms, nothing allocated";

    public override string Measure() => InWindow("ManyWidgets", "wait 1\nmeasure 240").Summary;
}
