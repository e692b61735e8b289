namespace Game.Ui.Shell;

/// <summary>The technique skill as a circle.</summary>
public sealed class TechniqueCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillTechnique", UpdaterCategory.TrainingTechnique)
{
    public override float GetFloatValue() => Skills.GetTechnique();
    public override float GetTrainingWithoutItemsValue() => Skills.GetTechniqueWithoutItems();
}
