namespace Game.Ui.Shell;

/// <summary>The player's gems as a counter.</summary>
public sealed class GemsLabelUpdater() : CounterUpdater(nameof(GemsLabelUpdater), UpdaterCategory.Gems)
{
    public override int GetValue() => PlayerMNG.Instance.getGems;
}
