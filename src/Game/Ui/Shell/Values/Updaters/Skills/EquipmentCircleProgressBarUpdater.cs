namespace Game.Ui.Shell;

/// <summary>The power that the equipped cards add, as a circle.</summary>
public sealed class EquipmentCircleProgressBarUpdater() : CircleProgressBarUpdater("EquipmentCircle", UpdaterCategory.Equipment)
{
    public override int GetValue() => InventoryManager.Instance.GetTotalEquipmentSkill(CardSkills.Power);
}
