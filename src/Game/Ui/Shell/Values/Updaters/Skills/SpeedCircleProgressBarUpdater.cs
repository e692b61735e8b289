namespace Game.Ui.Shell;

public sealed class SpeedCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillSpeed", UpdaterCategory.TrainingSpeed)
{
    public override float GetFloatValue() => Skills.GetSpeed();
    public override float GetTrainingWithoutItemsValue() => Skills.GetSpeedWithoutItems();
}
