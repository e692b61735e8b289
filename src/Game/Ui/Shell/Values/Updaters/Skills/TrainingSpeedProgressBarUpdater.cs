namespace Game.Ui.Shell;

public sealed class TrainingSpeedProgressBarUpdater() : TrainingProgressBarUpdater("TrainingSpeedTrain", UpdaterCategory.TrainingSpeed)
{
    public override int GetValue() => (int)SkillsMNG.Instance.GetSpeed();
}
