namespace Game.Match.Flow;

/// <summary>Who and what takes part in a save, for the hints that are drawn over it.</summary>
public sealed record GoalkeeperMinigameConfig(
    ActionPoint MinigameActionPoint, Agent MinigameAgent, PorteroIA MinigameGoalkeeper, Camera MinigameCamera, bool IsTutorial)
{
    /// <summary>Where the shot is aimed.</summary>
    public Vector3 ShotTarget => MinigameActionPoint.AutoplayShootPoint.Position;
    /// <summary>Where the goalkeeper's hands must be, and the swipe must end.</summary>
    public Vector3 SavePoint => MinigameGoalkeeper.PlaneCollider.ClosestPoint(ShotTarget);
}
