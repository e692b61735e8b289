namespace Game.Ui.Shell;

public sealed class PowerCircleProgressBarUpdater() : SkillCircleProgressBarUpdater("SkillPower", UpdaterCategory.TrainingPower)
{
    public override float GetFloatValue() => Skills.GetPower();
    public override float GetTrainingWithoutItemsValue() => Skills.GetPowerWithoutItems();
}
