namespace Game.Ui.Shell;

/// <summary>The player's power level, made of skills, cards and level, as a bar.</summary>
public sealed class PowerBarUpdater() : ProgressBarUpdater("PowerBar", UpdaterCategory.Power)
{
    public override int GetValue() => PlayerMNG.Instance.GetPowerLevel();
}
