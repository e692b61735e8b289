namespace Game.Ui.Shell;

/// <summary>The player's coins as a counter.</summary>
public sealed class CoinsLabelUpdater() : CounterUpdater(nameof(CoinsLabelUpdater), UpdaterCategory.Coins)
{
    /// <summary>Hidden in the middle of a count, it shows the end when it is seen again.</summary>
    public bool setOnDisable { get; set; }

    public override int GetValue() => PlayerMNG.Instance.getCoins;

    protected override void Disabled()
    {
        if (setOnDisable && HasLabel && !IsDestroyed) SetValue();
    }
}
