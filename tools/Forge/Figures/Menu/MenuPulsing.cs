namespace Forge.Figures;

sealed class MenuPulsing : Figure
{
    public override string Name => "menu: a frame of the start list with its pulsing button";
    public override string Budget => "16.7 ms, nothing allocated";

    public override string Measure() => InWindow(ZVGameManager.StartListScene, "wait 1\nmeasure 240").Summary;
}
