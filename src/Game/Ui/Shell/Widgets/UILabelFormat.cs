namespace Game.Ui.Shell;

/// <summary>A bar's value as a percentage with one decimal.</summary>
public sealed class UILabelFormat : BarLabel
{
    protected override string TextOf(float percent) => percent.ToShownText("0.0");
}
