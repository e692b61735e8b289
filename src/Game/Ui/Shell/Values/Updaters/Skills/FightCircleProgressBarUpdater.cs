namespace Game.Ui.Shell;

public sealed class FightCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillFight", UpdaterCategory.TrainingFight)
{
    public override float GetFloatValue() => Skills.GetFight();
    public override float GetTrainingWithoutItemsValue() => Skills.GetFightWithoutItems();
}
