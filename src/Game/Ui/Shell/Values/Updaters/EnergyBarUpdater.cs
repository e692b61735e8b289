namespace Game.Ui.Shell;

/// <summary>The player's continuous energy as a bar.</summary>
public sealed class EnergyBarUpdater() : ProgressBarUpdater("EnergyBar", UpdaterCategory.Energy)
{
    public override int GetValue() => PlayerMNG.Instance.getEnergy();
}
