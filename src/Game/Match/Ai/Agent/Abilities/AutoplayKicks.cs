namespace Game.Match.Ai;

/// <summary>Launches the ball in plays that run without the user, where the action point says what a swipe would.</summary>
sealed class AutoplayKicks(Agent agent) : AgentAbility(agent)
{
    /// <summary>The action point that he stands in, or else the one that he is running to.</summary>
    ActionPoint? AutoplayPoint => Agent.CurrentActionPoint ?? Agent.SavedNextPoint.ActionPoint;

    public void AutoPlayShoot()
    {
        var ball = BallController.Instance;
        ball.Reset();
        if (AutoplayPoint is not { } from) return;
        var isShot = from.AllowShoot;
        ball.AutoplayInitBallLaunch(Agent);
        Launch(from, isShot ? SwipeMode.Shoot : from.ShootType switch
        {
            ActionPoint.ShotType.CROSSING_PASS or ActionPoint.ShotType.FREEKICK or ActionPoint.ShotType.CORNER => SwipeMode.Pass,
            ActionPoint.ShotType.PENALTY => SwipeMode.Shoot,
            _ => SwipeMode.Default,
        });
        if (isShot && Agent.IsInMinigameMode) Agent.IsInMinigameMode = false;
        else if (isShot) AIManager.Instance.EnemyGoalkeeper?.CalcularParadaErronea(from.AutoplayShootPoint.Position);
        AIManager.Instance.ClearChosenOne();
        Agent.SetAgentWithoutBall();
        ZVCamera.Instance.FollowBallMode(false, false, false);
    }

    /// <summary>Launches a ball that he strikes first time.</summary>
    public void AutoPlayInterceptionShoot()
    {
        var ball = BallController.Instance;
        var from = AutoplayPoint;
        ball.Reset();
        Agent.IgnoreAnimStopTimeEvent = true;
        if (from is null) return;
        ZVCamera.Instance.FollowBallMode(false, false, false);
        ball.RestoreIgnorePathEndFlag();
        ball.AutoplayInitBallLaunch(Agent);
        Agent.SetAgentWithoutBall();
        Launch(from, from.AllowShoot ? SwipeMode.Shoot : from.ShootType switch
        {
            ActionPoint.ShotType.CROSSING_PASS or ActionPoint.ShotType.CORNER => SwipeMode.Pass,
            ActionPoint.ShotType.FREEKICK or ActionPoint.ShotType.PENALTY => SwipeMode.Shoot,
            _ => SwipeMode.Default,
        });
        if (from.AllowShoot) AIManager.Instance.EnemyGoalkeeper?.CalcularParadaErronea(from.AutoplayShootPoint.Position);
        AIManager.Instance.ClearChosenOne();
    }

    static void Launch(ActionPoint from, SwipeMode mode) =>
        BallController.Instance.LaunchBall(
            from.AutoplayShootPoint.Position, mode, from.AutoplayLowSoot, isDefender: false, switchontime: false, fromButton: false);
}
