namespace Game.Ui.Shell;

/// <summary>The fight skill as a circle.</summary>
public sealed class FightCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillFight", UpdaterCategory.TrainingFight)
{
    public override float GetFloatValue() => Skills.GetFight();
    public override float GetTrainingWithoutItemsValue() => Skills.GetFightWithoutItems();
}
