namespace BackEnd;

/// <summary>The free box, which only needs time, and the goals box, which needs time and then goals.</summary>
// These names are the save format: careers of old versions are read by them.
sealed class RewardBoxes
{
    public const int GoalsNeeded = 6;
    /// <summary>The game counts the same down by itself: see RewardsMNG in Global_Economy.xml.</summary>
    public static readonly TimeSpan FreePeriod = TimeSpan.FromMinutes(30), GoalsPeriod = TimeSpan.FromMinutes(45);

    public DateTime NextFree { get; set; }
    public DateTime NextGoals { get; set; }
    public int Goals { get; set; }
}
