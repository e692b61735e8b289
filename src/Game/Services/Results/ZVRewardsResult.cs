namespace Game.Services;

/// <summary>When the free box and the goals box can be taken.</summary>
public sealed class ZVRewardsResult : ZVCloudScriptResult
{
    public BoxStatus? BoxesStatus { get; set; }

    public sealed class BoxStatus
    {
        public int SecondsToNextGoals { get; set; }
        public int SecondsToNextFree { get; set; }
        public int Goals { get; set; }
    }
}
