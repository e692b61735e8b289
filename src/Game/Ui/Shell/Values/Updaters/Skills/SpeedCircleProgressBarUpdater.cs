namespace Game.Ui.Shell;

/// <summary>The speed skill as a circle.</summary>
public sealed class SpeedCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillSpeed", UpdaterCategory.TrainingSpeed)
{
    public override float GetFloatValue() => Skills.GetSpeed();
    public override float GetTrainingWithoutItemsValue() => Skills.GetSpeedWithoutItems();
}
