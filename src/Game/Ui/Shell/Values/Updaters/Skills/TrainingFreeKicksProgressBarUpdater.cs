namespace Game.Ui.Shell;

public sealed class TrainingFreeKicksProgressBarUpdater()
    : TrainingProgressBarUpdater("TrainingKicksTrain", UpdaterCategory.TrainingFreeKicks)
{
    public override int GetValue() => (int)SkillsMNG.Instance.GetFreekicks();
}
