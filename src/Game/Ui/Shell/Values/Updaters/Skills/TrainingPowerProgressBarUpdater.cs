namespace Game.Ui.Shell;

/// <summary>The power skill as a bar.</summary>
public sealed class TrainingPowerProgressBarUpdater() : TrainingProgressBarUpdater("TrainingPower", UpdaterCategory.TrainingPower)
{
    public override float GetFloatValue() => Skills.GetPower();
}
