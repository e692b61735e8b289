namespace Game.Ui.Shell;

/// <summary>The free-kick skill as a circle.</summary>
public sealed class FreeKicksCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillFreekicks", UpdaterCategory.TrainingFreeKicks)
{
    public override float GetFloatValue() => Skills.GetFreekicks();
    public override float GetTrainingWithoutItemsValue() => Skills.GetFreekicksWithoutItems();
}
