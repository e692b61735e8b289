namespace Game.Services;

/// <summary>What other players may see of an account.</summary>
public sealed class PlayerProfile
{
    public string AccountId { get; set; } = "";
    public string DisplayName { get; set; } = "";
    public List<string> Tags { get; set; } = [];
    /// <summary>Country codes of two letters, the latest first.</summary>
    public List<string> Locations { get; set; } = [];
}
