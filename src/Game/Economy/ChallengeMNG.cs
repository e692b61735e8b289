namespace Game.Economy;

/// <summary>Special events: a few matches with another team, for a prize.</summary>
[StandIn]
public sealed class ChallengeMNG : Component, ISingle
{
    public bool Active { get; set; } = true;
    public ChallengeInfoState ChallengeInfoState { get; } = new();
}
