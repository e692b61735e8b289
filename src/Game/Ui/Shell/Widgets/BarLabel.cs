namespace Game.Ui.Shell;

/// <summary>A label that shows what a bar shows.</summary>
public abstract class BarLabel : Component
{
    /// <summary>The bar that it follows. Without one, code or a display writes the label.</summary>
    public Meter? bar { get; set; }

    protected override void Created() => bar?.Changed += SetCurrentProgress;

    /// <summary>A handler for a bar's change: writes the value of the bar that has just changed.</summary>
    public void SetCurrentProgress()
    {
        if (Meter.Current is { } current) Get<Label>().Text = TextOf(current.Value * 100);
    }

    public void SetCurrentPercent() => SetCurrentProgress();

    protected abstract string TextOf(float percent);
}
