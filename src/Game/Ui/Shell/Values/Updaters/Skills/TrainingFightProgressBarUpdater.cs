namespace Game.Ui.Shell;

public sealed class TrainingFightProgressBarUpdater() : TrainingProgressBarUpdater("TrainingFight", UpdaterCategory.TrainingFight)
{
    public override float GetFloatValue() => Skills.GetFight();
}
