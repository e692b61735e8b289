namespace Game.Services;

/// <summary>A friend of the social network who also plays.</summary>
public sealed class FacebookFriendModel
{
    public SKImage? Image { get; set; }
    public PlayerProfile? Profile { get; set; }
    /// <summary>On the social network. Empty when it is not known.</summary>
    public string FBid { get; set; } = "";
    /// <summary>At the account service.</summary>
    public string PFid { get; set; } = "";
}
