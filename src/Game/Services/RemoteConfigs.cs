namespace Game.Services;

/// <summary>Values that can be changed for all players without a new version.</summary>
[StandIn]
public static class RemoteConfigs
{
    /// <summary>How likely a retry costs nothing.</summary>
    public static double free_retry { get; set; } = 0;
    public static double initial_bonus_mul { get; set; } = 1;
    public static double max_frustation_mul { get; set; } = 1;
}
