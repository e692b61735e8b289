namespace Game.Match.Flow;

/// <summary>The coins that a match brings: by contract and from sponsors, and what the agent's card adds to each.</summary>
public static partial class MatchINFO
{
    static Contract Contract => ProgressionMNG.Instance.Contract;

    public static int GetCoinsSueldo() => Contract.CurrentSalary;
    public static int GetCoinsBonoGoles() => PlayerGoals * Contract.CurrentGoalsBonus;
    public static int GetCoinsBonoAsistencia() => PlayerAssists * Contract.CurrentAssistsBonus;
    public static int GetCoinsPatrocinio() => PatrocinadoresMNG.Instance.getTotalBonus();
    public static int GetCoinsTotal() => GetCoinsSueldo() + GetCoinsBonoGoles() + GetCoinsBonoAsistencia() + GetCoinsPatrocinio();

    public static int GetCoinsSueldoAgente() => OfAgent(CardSkills.SalaryBonus);
    public static int GetCoinsGolesAgente() => PlayerGoals * OfAgent(CardSkills.GoalBonus);
    public static int GetCoinsAsistAgente() => PlayerAssists * OfAgent(CardSkills.AssistBonus);
    public static int GetCoinsPatrocinioAgente() => PatrocinadoresMNG.Instance.getTotalDesbloqueados() * OfAgent(CardSkills.SponsorBonus);
    public static int GetCoinsTotalAgente() =>
        GetCoinsSueldoAgente() + GetCoinsGolesAgente() + GetCoinsAsistAgente() + GetCoinsPatrocinioAgente();

    static int OfAgent(CardSkills bonus) => InventoryManager.Instance.EquippedAgent?.GetSkillValue(bonus) ?? 0;
}
