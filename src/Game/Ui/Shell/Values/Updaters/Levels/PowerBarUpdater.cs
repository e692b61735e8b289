namespace Game.Ui.Shell;

public sealed class PowerBarUpdater() : ProgressBarUpdater("PowerBar", UpdaterCategory.Power)
{
    public override int GetValue() => PlayerMNG.Instance.GetPowerLevel();
}
