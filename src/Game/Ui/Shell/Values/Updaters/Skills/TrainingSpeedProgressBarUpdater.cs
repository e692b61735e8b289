namespace Game.Ui.Shell;

/// <summary>The speed skill as a bar.</summary>
public sealed class TrainingSpeedProgressBarUpdater() : TrainingProgressBarUpdater("TrainingSpeed", UpdaterCategory.TrainingSpeed)
{
    public override float GetFloatValue() => Skills.GetSpeed();
}
