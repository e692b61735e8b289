namespace Game.Ui.Shell;

/// <summary>The free-kick skill as a bar.</summary>
public sealed class TrainingFreeKicksProgressBarUpdater() : TrainingProgressBarUpdater("TrainingKicks", UpdaterCategory.TrainingFreeKicks)
{
    public override float GetFloatValue() => Skills.GetFreekicks();
}
