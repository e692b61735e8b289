namespace Game.Ui.Shell;

/// <summary>Moves the circle of the setter beside it.</summary>
public sealed class CircleProgressBarLerper : BaseLerper
{
    protected override void UpdateUIElement(float pprogress) => Object.GetOrAdd<CircleProgressBarSetter>().SetValue(pprogress / Percent);
}
