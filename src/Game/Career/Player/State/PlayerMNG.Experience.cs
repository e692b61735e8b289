namespace Game.Career.Player;

/// <summary>Level and experience.</summary>
partial class PlayerMNG
{
    public const int HighestLevel = 20;

    bool m_levelJustChanged;

    public int Level { get; internal set; } = 1;
    /// <summary>Gathered within the level.</summary>
    public int CurExp { get; internal set; }
    /// <summary>What completes the level.</summary>
    public int MaxExp { get; internal set; } = ExperienceOf(1);

    public int getLevel() => Level;
    public int getExperience() => CurExp;
    public int getMaxExperience() => MaxExp;
    public int getExperiencePercent() => CurExp * 100 / MaxExp;
    /// <summary>-1 at the first level.</summary>
    public int getPreviousLevelMaxExperience() => Level == 1 ? -1 : ExperienceOf(Level - 1);

    public bool LevelJustChanged() => m_levelJustChanged;
    public void ClearLevelJustChanged() => m_levelJustChanged = false;

    /// <summary>A level beyond the table needs as much as its last.</summary>
    internal static int ExperienceOf(int level) => ZVValues.EXP_PER_LEVEL[Math.Min(level, ZVValues.EXP_PER_LEVEL.Length) - 1];

    /// <summary>Works MaxExp out again, because the title data may arrive after the player's level.</summary>
    void OnConfigLoaded() => MaxExp = ExperienceOf(Level);

    /// <summary>At most one level at a time: the rest stays for the next gain. The account gains the same, and is read again.</summary>
    /// <param name="test">Changes only what this device shows.</param>
    public void UpdateExperience(int exp, string source, bool test)
    {
        CurExp = Level >= HighestLevel ? 0 : Math.Max(0, CurExp + exp);
        if (CurExp >= MaxExp) LevelUp();
        NoteChange();
        ExperienceDataUpdated();
        if (!test) CareerAccount.OrNone?.GrantExperience(exp, () => FetchUserReadOnlyData(null, syncRelations: false));
    }

    public void ExperienceDataUpdated() => OnExperienceUpdatedCallback.Raise();

    /// <summary>A new level lets him negotiate his contract again at once.</summary>
    public void LevelUpdated()
    {
        SetNegotiationRetriesRemaining();
        SetFixturesRemainingToRenegotiate(0);
        OnLevelUpdatedCallback.Raise();
    }

    /// <summary>The mean of skills, the cards' power and level, each from 0 to 100.</summary>
    public int GetPowerLevel() => (int)MathF.Round((SkillsMNG.Instance.PlayerSkillsSum
        + InventoryManager.Instance.GetTotalEquipmentSkill(CardSkills.Power) + Level * 100f / HighestLevel) / 3);

    void LevelUp()
    {
        CurExp -= MaxExp;
        Level++;
        MaxExp = ExperienceOf(Level);
        m_levelJustChanged = true;
        LevelUpdated();
    }
}
