namespace Game.Ui.Shell;

public sealed class EnergyBarUpdater() : ProgressBarUpdater("EnergyBar", UpdaterCategory.Energy)
{
    public override int GetValue() => PlayerMNG.Instance.getEnergy();
}
