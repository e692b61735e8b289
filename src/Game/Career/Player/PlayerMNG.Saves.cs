namespace Game.Career.Player;

/// <summary>Takes over what a save file holds.</summary>
partial class PlayerMNG
{
    public int Strength { get; private set; }
    /// <summary>Fixtures until the club talks about a contract again, and how often the player may ask for more.</summary>
    public int FixturesNegotiationRemaining { get; private set; }
    public int NegotiationRetriesRemaining { get; private set; }
    public int FirstTimeNotSummoned { get; private set; }
    public int BestCompetitionValue { get; private set; }

    public void Init(int level, int experience, int maxExperience, int coins, int gems, int strength, StatusPlayer status,
        int fixturesToNegotiation, int negotiationRetries, int firstTimeNotSummoned, int bestCompetitionValue)
    {
        Level = level;
        CurExp = experience;
        MaxExp = maxExperience;
        getCoins = coins;
        Gems = gems;
        Strength = strength;
        getStatus = status;
        FixturesNegotiationRemaining = fixturesToNegotiation;
        NegotiationRetriesRemaining = negotiationRetries;
        FirstTimeNotSummoned = firstTimeNotSummoned;
        BestCompetitionValue = bestCompetitionValue;
    }
}
