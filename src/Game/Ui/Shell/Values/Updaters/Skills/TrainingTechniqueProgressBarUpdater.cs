namespace Game.Ui.Shell;

public sealed class TrainingTechniqueProgressBarUpdater()
    : TrainingProgressBarUpdater("TrainingTechniqueTrain", UpdaterCategory.TrainingTechnique)
{
    public override int GetValue() => (int)SkillsMNG.Instance.GetTechnique();
}
