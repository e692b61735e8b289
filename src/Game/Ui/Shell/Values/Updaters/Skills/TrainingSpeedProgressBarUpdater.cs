namespace Game.Ui.Shell;

public sealed class TrainingSpeedProgressBarUpdater() : TrainingProgressBarUpdater("TrainingSpeed", UpdaterCategory.TrainingSpeed)
{
    public override float GetFloatValue() => Skills.GetSpeed();
}
