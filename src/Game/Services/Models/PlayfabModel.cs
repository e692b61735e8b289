namespace Game.Services;

/// <summary>A set of values that the game leaves with the account service.</summary>
public class PlayfabModel : PlayfabStandardResponseModel
{
    public int Id { get; set; }
}
