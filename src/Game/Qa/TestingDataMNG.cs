namespace Game.Qa;

/// <summary>Records for balancing tests what the player earns and spends. An amount below 1 is spent.</summary>
[StandIn]
public sealed class TestingDataMNG : Component, ISingle
{
    public void CountCoins(int amount) { }
    public void CountGems(int amount) { }
    public void CaptureData() { }
}
