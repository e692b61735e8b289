namespace Game.Career.Player;

/// <summary>The player's way from club to club.</summary>
[StandIn]
public sealed class ProgressionMNG : Component, ISingle
{
    public Contract Contract { get; set; } = new();
    public bool ChangedTeamThisSeason { get; set; }
}
