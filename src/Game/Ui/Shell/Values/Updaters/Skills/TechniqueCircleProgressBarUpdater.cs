namespace Game.Ui.Shell;

public sealed class TechniqueCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillTechnique", UpdaterCategory.TrainingTechnique)
{
    public override float GetFloatValue() => Skills.GetTechnique();
    public override float GetTrainingWithoutItemsValue() => Skills.GetTechniqueWithoutItems();
}
