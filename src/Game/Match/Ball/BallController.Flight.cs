namespace Game.Match.Ball;

/// <summary>What happens to a ball on its way, and how the play ends on its side.</summary>
public sealed partial class BallController
{
    public void StartPathMode(bool isDefender) { }
    public void LaunchBall() { }
    public void LaunchBall(float delay) { }
    public void LaunchBall(Vector3 targetPos, SwipeMode swipeMode, bool low, bool isDefender, bool switchontime, bool fromButton) { }
    public void AutoplayInitBallLaunch(Agent? agent, Quaternion? rotation = null, bool development = false) { }
    public void OnPathHalf(bool replay) { }
    public void OnPathFinishing() { }
    public void OnPathFinished() { }
    public void IgnoreNextPathEndSetup() { }
    public void RestoreIgnorePathEndFlag() { }
    public void AddImpulse(Vector3 impulse) { }
    public void OnGoal() { }
    public void OnOut() { }
}
