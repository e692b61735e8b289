namespace Game.Career.Player;

/// <summary>How the talks with one club stand in a transfer window.</summary>
public sealed class TransferNegotiationData
{
    /// <summary>What its coach thought of the player when they last ended, 0 to 100.</summary>
    public int CoachRelationShip { get; set; }
    /// <summary>The best that he has been promised.</summary>
    public Terms Agreed { get; set; }
}
