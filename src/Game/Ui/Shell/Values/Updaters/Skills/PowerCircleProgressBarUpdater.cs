namespace Game.Ui.Shell;

/// <summary>The power skill as a circle.</summary>
public sealed class PowerCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillPower", UpdaterCategory.TrainingPower)
{
    public override float GetFloatValue() => Skills.GetPower();
    public override float GetTrainingWithoutItemsValue() => Skills.GetPowerWithoutItems();
}
