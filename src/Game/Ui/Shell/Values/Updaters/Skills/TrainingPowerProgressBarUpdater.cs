namespace Game.Ui.Shell;

public sealed class TrainingPowerProgressBarUpdater() : TrainingProgressBarUpdater("TrainingPower", UpdaterCategory.TrainingPower)
{
    public override float GetFloatValue() => Skills.GetPower();
}
