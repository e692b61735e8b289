namespace Game.Ui.Shell;

/// <summary>Moves its bar or ring.</summary>
public sealed class ProgressBarLerper : BaseLerper
{
    protected override void UpdateUIElement(float pprogress) => ((Meter)Object).Value = pprogress / Percent;
}
