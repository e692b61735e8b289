namespace Game.Ui.Shell;

public sealed class TrainingFightProgressBarUpdater() : TrainingProgressBarUpdater("TrainingFightTrain", UpdaterCategory.TrainingFight)
{
    public override int GetValue() => (int)SkillsMNG.Instance.GetFight();
}
