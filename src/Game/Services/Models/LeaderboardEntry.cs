namespace Game.Services;

/// <summary>A row of a ranking, as the account service sends it.</summary>
public sealed class LeaderboardEntry
{
    public string DisplayName { get; set; } = "";
    public int Position { get; set; }
    public string AccountId { get; set; } = "";
    public int StatValue { get; set; }
    public PlayerProfile? Profile { get; set; }
}
