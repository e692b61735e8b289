namespace Forge.Figures;

sealed class StartToFirstPicture : Figure
{
    public override string Name => "start: to the first picture, and closing again";
    public override string Budget => "2 s";

    public override string Measure() => $"{Median(() => PlayInWindow("wait 0.01"), times: 3) / 1000:0.00} s";
}
