namespace Game.Services;

/// <summary>Counts what players do, so that the game can be balanced. Nothing leaves this device.</summary>
public sealed class AnalyticsMNG : Component, ISingle
{
    public void EventLogIn() { }
    public void LevelStart() { }
    public void LevelEnd(string resultType) { }
    public void GameplaySequence(string sequenceName, string difficultyMode) { }
    public void SpendVirtualCurrency(string currency, int value, string item, string text) { }
    public void FtueLandmark(int step) { }
}
