namespace Game.Match.Ball;

/// <summary>From a finished swipe to a flight.</summary>
public sealed partial class BallController
{
    public void OnTouchSwipeFinished(Vector3 TargetPos, SwipeMode swipeMode, bool calculateEffect, float effectDirection, float maxEffectDistance) { }
    public void OnTouchSwipeCancelled(bool showFeedback) { }
    public void InitBallLaunch_NoTimeFreeze(Agent agent, Quaternion? rotation = null) { }
    public void FinishInitBallLaunch_NoTimeFreeze() { }
    public void OnTouchSwipeFinished_NoTimeFreeze(Vector3 TargetPos, SwipeMode swipeMode) { }
    public void OnTouchSwipeFinishedSimulated(Vector3 TargetPos, Vector3 pathStartPoint, SwipeMode swipeMode, float effectDirection, float maxEffectDistance) { }
}
