namespace Game.Services;

/// <summary>The player's five skills and their trainings, as the account has them.</summary>
public sealed class ZVSkills : ZVCloudScriptResult
{
    /// <summary>How many trainings may run at the same time.</summary>
    public int MaxTrainings { get; set; }
    public int CurrentTrainings { get; set; }
    public ZVSkillElement? Power { get; set; }
    public ZVSkillElement? Technique { get; set; }
    public ZVSkillElement? FreeKicks { get; set; }
    public ZVSkillElement? Speed { get; set; }
    public ZVSkillElement? Fight { get; set; }

    public sealed class ZVSkillElement
    {
        public int Level { get; set; }
        /// <summary>A training state as its number.</summary>
        public int State { get; set; }
        /// <summary>The training has just finished: the player is told once.</summary>
        public bool JustUnlocked { get; set; }
        public int RemainingSeconds { get; set; }
    }
}
