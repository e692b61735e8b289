namespace Game.Ui.Shell;

public sealed class EquipmentCircleProgressBarUpdater() : CircleProgressBarUpdater("EquipmentCircle", UpdaterCategory.Equipment)
{
    public override int GetValue() => InventoryManager.Instance.GetTotalEquipmentSkill(CardSkills.Power);
}
