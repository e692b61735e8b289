namespace Forge.Figures;

sealed class StartToList : Figure
{
    public override string Name => "start: through the splash to the list, and closing again";
    public override string Budget => "3 s";

    public override string Measure() => $"{Median(() => PlayInWindow("expect Button_Play"), times: 3) / 1000:0.00} s";
}
