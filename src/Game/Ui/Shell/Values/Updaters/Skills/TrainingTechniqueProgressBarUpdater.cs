namespace Game.Ui.Shell;

public sealed class TrainingTechniqueProgressBarUpdater()
    : TrainingProgressBarUpdater("TrainingTechnique", UpdaterCategory.TrainingTechnique)
{
    public override float GetFloatValue() => Skills.GetTechnique();
}
