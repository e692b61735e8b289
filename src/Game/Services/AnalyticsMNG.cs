namespace Game.Services;

/// <summary>Where the game tells what players do. No analytics service is connected yet, so the news is dropped.</summary>
[StandIn]
public sealed class AnalyticsMNG : Component, ISingle
{
    public void EventLogIn() { }
    public void LevelStart() { }
    public void LevelEnd(string resultType) { }
    public void GameplaySequence(string sequenceName, string difficultyMode) { }
    public void SpendVirtualCurrency(string currency, int value, string item, string text) { }
    public void FtueLandmark(int step) { }
}
