using BallPoint = Game.Match.Ball.BallController.BallPoint;

namespace Game.Match.Ai;

/// <summary>His run to a ball that he strikes first time.</summary>
static class FirstTimeRun
{
    /// <summary>Returns whether he is done with the ball.</summary>
    public static bool Follow(Agent agent)
    {
        if (agent is not { StoredInterceptPoint: { } point, CurrentInterceptionKickData: { } data })
        {
            agent.InterceptionProcessed = true;
            return true;
        }
        var left = BallApproach.TimeUntil(point);
        if (Agent.IsLogged) LogTiming(agent, point, data.AnimDelay);
        if (agent.CheckTargetReached(BallApproach.AtTarget)) agent.SetSpeed(0);
        if (agent.IsDefender && !agent.AmITheChosenOne()) agent.IgnoreAnimStopTimeEvent = true;
        if (!agent.Shooting && left <= data.AnimDelay)
        {
            agent.Run(agent.StartInterceptionKickAnimationAndPositionLerp());
            return false;
        }
        if (left > 0) return false;
        if (agent.AmITheChosenOne()) agent.InterceptionKickPostConfig(point.Point, true);
        else if (data.BallControllerConfigured) BallController.Instance.RestoreIgnorePathEndFlag();
        return true;
    }

    static void LogTiming(Agent agent, BallPoint point, float delay)
    {
        agent.ShowLogMsg($"m_agent.StoredInterceptPoint.PathProportion:{point.BallTimeToReach}");
        agent.ShowLogMsg($"m_agent.StoredInterceptPoint.PathDuration:{BallController.Instance.PathDuration}");
        agent.ShowLogMsg($"AnimDelay:{delay}");
        agent.ShowLogMsg("(m_agent.StoredInterceptPoint.Value.PathProportion * BallController.Instance.PathDuration) - " +
            $"BallController.Instance.ElapsedTimeFromStart:{BallApproach.TimeUntil(point)}");
    }
}
