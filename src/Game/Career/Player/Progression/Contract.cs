namespace Game.Career.Player;

/// <summary>What the club pays, in coins: for a match, a goal and an assist. Each has a base, and a ceiling for negotiations.</summary>
public sealed class Contract
{
    const int FirstSalary = 40, LeastSalary = 10;
    /// <summary>Strengths of clubs: weaker ones pay as much as the first, and those above the second pay extra.</summary>
    const int WeakestPayer = 40, RichFrom = 73;

    public int BaseSalary { get; set; }
    public int BaseGoalsBonus { get; set; }
    public int BaseAssistsBonus { get; set; }
    public int CurrentSalary { get; set; }
    public int CurrentGoalsBonus { get; set; }
    public int CurrentAssistsBonus { get; set; }
    public int MaxSalary { get; set; }
    public int MaxGoalsBonus { get; set; }
    public int MaxAssistsBonus { get; set; }
    public float MaxSalaryMultiplier { get; set; }
    public float CurrentSalaryMultiplier { get; set; }

    public Terms BaseTerms => new(BaseSalary, BaseGoalsBonus, BaseAssistsBonus);
    public Terms CurrentTerms => new(CurrentSalary, CurrentGoalsBonus, CurrentAssistsBonus);
    public Terms MaxTerms => new(MaxSalary, MaxGoalsBonus, MaxAssistsBonus);

    static int Level => PlayerMNG.Instance.getLevel();
    static int FirstGoalsBonus => Balanced(ShopMNG.Instance.CoinsScale);

    public Contract() { }

    /// <summary>An offer for the player's present level.</summary>
    public Contract(int baseSalary, float maxMultiplier)
    {
        (BaseSalary, MaxSalaryMultiplier) = (baseSalary, maxMultiplier);
        UpdateMaxBonuses();
        if (Level == 1) BaseGoalsBonus = FirstGoalsBonus;
        UpdateSalaryMinMaxValues();
    }

    public static int GetBaseSalaryFromTeamId(int teamID)
    {
        var strength = DataManager.Instance.Equipos[teamID].Fuerza;
        var standing = (int)MathF.Round(KMath.Remap(Math.Max(strength, WeakestPayer), 30, 95, 0, 40));
        return Balanced(10 * standing + 15 * Math.Max(strength - RichFrom, 0) + 10 * Level - 20);
    }

    public int GetBaseGoalBonus(int level) => Balanced(10 * Steps(level));
    /// <summary>A beginner gets nothing for assists.</summary>
    public int GetBaseAssistBonus(int level) => Level == 1 ? 0 : Balanced(5 * Steps(level));
    public int GetBaseGoalBonus() => GetBaseGoalBonus(Level);
    public int GetBaseAssistBonus() => GetBaseAssistBonus(Level);
    public bool IsCurrentSalaryMaxSalary() => CurrentSalary == MaxSalary;

    /// <summary>Bonuses rise by a step with every second level.</summary>
    static int Steps(int level) => (int)MathF.Round(level * 0.5f) + 1;
    static int Balanced(int coins) => (int)MathF.Round(ZVValues.SALARY_BALANCE_MULTIPLIER * coins);

    /// <summary>Sets the base and the ceilings that follow from it. His present pay does not change.</summary>
    public void SetBaseSalary(int salary)
    {
        BaseSalary = salary >= LeastSalary ? salary : GetBaseSalaryFromTeamId(ProgressionMNG.Instance.TeamID);
        UpdateMaxBonuses();
        UpdateSalaryMinMaxValues();
    }

    public void SetCurrentSalary(int salary) => CurrentSalary = salary == 0 ? BaseSalary : Math.Min(salary, MaxSalary);
    public void SetCurrentGoalsBonus(int bonus) =>
        CurrentGoalsBonus = BaseSalary == 0 ? GetBaseGoalBonus() : Math.Min(bonus, MaxGoalsBonus);
    public void SetCurrentAssistsBonus(int bonus) =>
        CurrentAssistsBonus = BaseSalary == 0 ? GetBaseAssistBonus() : Math.Min(bonus, MaxAssistsBonus);

    public void SetCurrentTerms(Terms terms)
    {
        SetCurrentSalary(terms.Salary);
        SetCurrentGoalsBonus(terms.Goals);
        SetCurrentAssistsBonus(terms.Assists);
    }

    public void UpdateSalaryMinMaxValues() =>
        (MaxSalary, MaxGoalsBonus, MaxAssistsBonus) =
            ((int)MathF.Round(MaxSalaryMultiplier * BaseSalary), GetBaseGoalBonus(), GetBaseAssistBonus());

    public void UpdateMaxBonuses()
    {
        (BaseGoalsBonus, BaseAssistsBonus) = (GetBaseGoalBonus(Level - 1), GetBaseAssistBonus(Level - 1));
        (MaxGoalsBonus, MaxAssistsBonus) = (GetBaseGoalBonus(), GetBaseAssistBonus());
    }

    public void SetInitContract()
    {
        (MaxSalaryMultiplier, CurrentSalaryMultiplier) = (ZVValues.MAX_SALARY_MULTIPLIER, 1);
        SetBaseSalary(FirstSalary);
        SetCurrentSalary(FirstSalary);
        SetCurrentGoalsBonus(FirstGoalsBonus);
        SetCurrentAssistsBonus(0);
        ProgressionMNG.Instance.UploadContractData();
    }

    public override string ToString() =>
        $"[Contract: BaseSalary={BaseSalary}, BaseGoalsBonus={BaseGoalsBonus}, BaseAssistsBonus={BaseAssistsBonus}, "
            + $"CurrentSalary={CurrentSalary}, CurrentGoalsBonus={CurrentGoalsBonus}, CurrentAssistsBonus={CurrentAssistsBonus}, "
            + $"MaxSalary={MaxSalary}, MaxGoalsBonus={MaxGoalsBonus}, MaxAssistsBonus={MaxAssistsBonus}, "
            + $"MaxSalaryMultiplier={MaxSalaryMultiplier}, CurrentSalaryMultiplier={CurrentSalaryMultiplier}]";
}
