namespace Game.Ui.Shell;

public sealed class GemsLabelUpdater() : CounterUpdater(nameof(GemsLabelUpdater), UpdaterCategory.Gems)
{
    public override int GetValue() => PlayerMNG.Instance.getGems;
}
