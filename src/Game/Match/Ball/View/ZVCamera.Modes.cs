namespace Game.Match.Ball;

/// <summary>The moves by which the match drives the camera.</summary>
public sealed partial class ZVCamera
{
    public void FollowCharacterMode(SceneObject agent, bool defense, float snapToTargetYaw, bool recoverDefaultZoom) { }
    public void InteractionMode(SceneObject agent) { }
    public void FollowBallMode(bool shoot, bool specialShoot, bool badShoot) { }
    public void FollowTraining(Agent agent) { }
    public void ConfigureActionPoint(ActionPoint actionPoint, Agent agent, Vector3? agentNextPoint, float timeTo, bool intercept, bool allowInput, bool first) { }
    public void ConfigureActionPoint(ControlPoint controlPoint, Agent agent, ActionPoint destinationActionPoint, float timeTo) { }
    public void OnChoosenOne(Agent? choosen) { }
    public void CelebrationMode(SceneObject agent, bool hardCut) { }
    public void StopCelebrationMode() { }
    public void FightMinigameMode(float duration, float timeToCP, bool isTutorial) { }
    public void GoalReplayMode(bool on) { }
    public void AutoplayMode() { }
    public void FadeIn(float time, float delay) { }
    public void FadeOut(float time, float delay) { }
    public void RewindFX(float duration) { }
    public void StopSmoothly(float time, float delay) { }
}
