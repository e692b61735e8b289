namespace BackEnd;

/// <summary>The free box, which only needs time, and the goals box, which needs time and then goals.</summary>
// These names are the save format: careers of old versions are read by them.
sealed class RewardBoxes
{
    public static int GoalsNeeded => TitleData.Whole("GOALS_BOX_GOALS");
    public static TimeSpan FreePeriod => TimeSpan.FromMinutes(TitleData.Whole("FREE_BOX_TIME"));
    public static TimeSpan GoalsPeriod => TimeSpan.FromMinutes(TitleData.Whole("GOALS_BOX_TIME"));

    public DateTime NextFree { get; set; }
    public DateTime NextGoals { get; set; }
    public int Goals { get; set; }
}
