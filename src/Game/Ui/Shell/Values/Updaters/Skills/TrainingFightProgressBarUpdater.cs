namespace Game.Ui.Shell;

/// <summary>The fight skill as a bar.</summary>
public sealed class TrainingFightProgressBarUpdater() : TrainingProgressBarUpdater("TrainingFight", UpdaterCategory.TrainingFight)
{
    public override float GetFloatValue() => Skills.GetFight();
}
