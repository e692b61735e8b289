namespace Game.Ui.Shell;

public sealed class FreeKicksCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillFreekicks", UpdaterCategory.TrainingFreeKicks)
{
    public override float GetFloatValue() => Skills.GetFreekicks();
    public override float GetTrainingWithoutItemsValue() => Skills.GetFreekicksWithoutItems();
}
