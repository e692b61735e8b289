namespace Game.Services;

/// <summary>What a match did to the player's rating.</summary>
public sealed class ZVMatchResult : ZVCloudScriptResult
{
    public int EloDelta { get; set; }
    public int CurrentElo { get; set; }
}
