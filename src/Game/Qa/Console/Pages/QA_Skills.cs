namespace Game.Qa;

/// <summary>Writes what the player's skills come to into the log.</summary>
[Category("Skills")]
public sealed class QA_Skills : SROptionsBase
{
    [DisplayName("Log skills")]
    public void PrintSkill()
    {
        var (skills, boots) = (SkillsMNG.Instance, InventoryManager.Instance.EquippedBoots);
        Print($"Fuerza total: {skills.GetPower()} | Fuerza sin cartas: {skills.GetPowerWithoutItems()}"
            + $" | Botas sin mejorar: {boots?.BaseSkills.GetValueOrDefault(CardSkills.Power)}"
            + $" | Botas mejoradas: {boots?.GetSkillValue(CardSkills.Power)}");
    }

    /// <summary>This runs the real check, so it may call the player up.</summary>
    [DisplayName("Log convocatoria selección")]
    public void LogNationalConvocated() =>
        Print(ProgressionMNG.Instance.CheckNationalTeam() ? "Sí " : "No estás convocado para la selección.");
}
