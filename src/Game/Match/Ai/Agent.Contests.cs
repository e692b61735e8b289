namespace Game.Match.Ai;

/// <summary>How he fights for the ball: tackles, walls, duels and balls struck first time.</summary>
public sealed partial class Agent
{
    public void TryTackle(Agent targetAgent) { }
    public void MinigameTackle() { }
    public void ForceStandTackle() { }
    public void StartWall() { }
    public void WallJump() { }
    public void CheckAndPreStartFightMinigame() { }
    public void OnFightMinigameSuccess() { }
    public void OnFightMinigameFailed(bool hit) { }
    public bool CheckInterceptionKick(float height, ActionPoint destinationActionPoint) => false;
    public bool CheckDefenderInterceptionKick(float height, Vector3 point) => false;
    public void InterceptionKickChosenAttackerConfig() { }
    public void InterceptionKickPostConfig(Vector3 interceptPoint, bool allowFly) { }
    /// <summary>Called once when the ball is launched: he comes down after a kick in the air.</summary>
    public void StartLerpToFloor(SwipeMode mode) { }
    public void StoreInterceptPoint(BallController.BallPoint point) { }
    public void ClearInterceptPoint() { }
}
