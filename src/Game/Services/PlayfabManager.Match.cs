namespace Game.Services;

/// <summary>The service keeps its own account of every match.</summary>
partial class PlayfabManager
{
    /// <param name="opportunities">Chances planned for the player's side.</param>
    public void OnMatchStarted(int opportunities, int rivalElo, bool isTutorial, bool isChallenge = false) =>
        Account.Book("StartMatch", new { opportunities, rivalElo, isTutorial, isChallenge });

    public void OnPlayerGoal() => Account.Book("PlayerGoal");
    public void OnPlayerAssist() => Account.Book("PlayerAssist");
    /// <summary>Any other goal of the player's side.</summary>
    public void OnTeamGoal() => Account.Book("TeamGoal");
    public void OnEnemyGoal() => Account.Book("EnemyGoal");

    /// <param name="onFailed">The answer does not come now. After an outage it still does.</param>
    public void OnMatchFinished(Action<ZVMatchResult> onSuccess, Action? onFailed = null) =>
        Account.Book("FinishMatch", null, onSuccess, onFailed, "FinishMatch");

    /// <summary>A match that was not played, with its result.</summary>
    public void OnMatchSimulated(int playerGoals, int playerAssists, int enemyGoals, int teamGoals, int goalopportunities, int eloPlayer,
        int eloRival, bool consumeEnergy, Action<ZVMatchResult> onSuccess) =>
        Account.Book("SimulateMatch", new { PlayerGoals = playerGoals, PlayerAssists = playerAssists, EnemyGoals = enemyGoals,
            TeamGoals = teamGoals, GoalOpportunities = goalopportunities, EloPlayer = eloPlayer, EloRival = eloRival,
            ConsumeEnergy = consumeEnergy }, onSuccess, logName: "SimulateMatch");

    /// <summary>Books the coins of the last match.
    /// Call it when the screen credits them: a balance that is read earlier does not hold them yet.</summary>
    public void CollectMatchCoins(int coins) => Account.Book("CollectMatchCoins", new { Coins = coins });

    public void ResetRetries() => Account.Book("ResetRetries");
    /// <summary>Counts a retry that cost nothing: it still makes the next one dearer.</summary>
    public void CountFreeRetry() => Account.Book("CountFreeRetry");
    /// <summary>Booked like the reset of the price, which it must not overtake in an outage.</summary>
    public void PayForRetry(Action onSuccess) => Account.Book("PayForRetry", null, onSuccess);
}
