namespace BackEnd;

/// <summary>The free box, which only needs time, and the goals box, which needs time and then goals.</summary>
sealed class RewardBoxes
{
    public const int GoalsNeeded = 6;
    public static readonly TimeSpan FreePeriod = TimeSpan.FromMinutes(240), GoalsPeriod = TimeSpan.FromMinutes(1440);

    public DateTime NextFree { get; set; }
    public DateTime NextGoals { get; set; }
    public int Goals { get; set; }
}
