namespace Game.Ui.Shell;

/// <summary>Moves the training disc of the setter beside it.</summary>
public sealed class PieChartBarLerper : BaseLerper
{
    protected override void UpdateUIElement(float pprogress) => Object.GetOrAdd<PieChartBarSetter>().SetValue(pprogress / Percent);
}
