namespace Game.Ui.Shell;

public sealed class TrainingPowerProgressBarUpdater() : TrainingProgressBarUpdater("TrainingPowerTrain", UpdaterCategory.TrainingPower)
{
    public override int GetValue() => (int)SkillsMNG.Instance.GetPower();
}
