namespace Game.Ui.Shell;

/// <summary>The technique skill as a bar.</summary>
public sealed class TrainingTechniqueProgressBarUpdater()
    : TrainingProgressBarUpdater("TrainingTechnique", UpdaterCategory.TrainingTechnique)
{
    public override float GetFloatValue() => Skills.GetTechnique();
}
