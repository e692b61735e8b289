namespace Game.Ui.Shell;

/// <summary>The player's coins as a counter.</summary>
public sealed class CoinsLabelUpdater() : CounterUpdater(nameof(CoinsLabelUpdater), UpdaterCategory.Coins)
{
    /// <summary>When set, a count that is cut off by hiding jumps to its end.</summary>
    public bool setOnDisable { get; set; }

    public override int GetValue() => PlayerMNG.Instance.getCoins;

    protected override void Disabled()
    {
        if (setOnDisable && HasLabel && !IsDestroyed) SetValue();
    }
}
