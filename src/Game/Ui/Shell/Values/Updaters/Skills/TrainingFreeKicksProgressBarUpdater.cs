namespace Game.Ui.Shell;

public sealed class TrainingFreeKicksProgressBarUpdater() : TrainingProgressBarUpdater("TrainingKicks", UpdaterCategory.TrainingFreeKicks)
{
    public override float GetFloatValue() => Skills.GetFreekicks();
}
