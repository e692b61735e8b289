namespace Game.Career.Player;

/// <summary>How the talks with one club stand in a transfer window.</summary>
public sealed class TransferNegotiationData
{
    /// <summary>What its coach thought of the player when they last ended, 0 to 100.</summary>
    public int CoachRelationShip { get; set; }
    /// <summary>How often the two sides have talked.</summary>
    public int Retries { get; set; }
}
