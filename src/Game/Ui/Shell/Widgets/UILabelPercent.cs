namespace Game.Ui.Shell;

/// <summary>A bar's value as a whole percentage. A display that finds this on its number writes the per cent sign.</summary>
public sealed class UILabelPercent : BarLabel
{
    protected override string TextOf(float percent) => $"{(int)MathF.Round(percent)}";
}
