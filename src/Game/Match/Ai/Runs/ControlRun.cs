using BallPoint = Game.Match.Ball.BallController.BallPoint;
using PointType = Game.Match.Ball.BallController.BallPoint.PointType;

namespace Game.Match.Ai;

/// <summary>His run to a point of the ball's way where he brings it under control.</summary>
static class ControlRun
{
    /// <summary>Degrees and metres. If he must turn this far with a ball this low, he stands and lets it come.</summary>
    const float WaitingTurn = 85, WaitingHeight = 0.2f;

    /// <summary>Returns whether he has begun to control the ball.</summary>
    /// <param name="turn">degrees from where he faces to his way on</param>
    public static bool Follow(Agent agent, float turn)
    {
        if (agent.ImpossibleControl)
        {
            var isOver = agent.CheckTargetReached(BallApproach.AtTarget) || agent.IsControlling
                || BallController.Instance.Ball.MovementMode == BallMovementMode.Free;
            if (isOver) ChaseBallInstead(agent);
            return false;
        }
        if (!agent.AmITheChosenOne() || agent is not { IsControlling: false, StoredInterceptPoint: { } point }) return false;
        return MeetBall(agent, point, turn);
    }

    static void ChaseBallInstead(Agent agent)
    {
        agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_BALL;
        Debugger.Log("AI", "CHASING BALL , ???");
        agent.ImpossibleControl = false;
        agent.ClearInterceptPoint();
        agent.Init();
    }

    /// <summary>Runs to where his foot will meet the ball, and begins the movement in time. Returns whether it has begun.</summary>
    static bool MeetBall(Agent agent, BallPoint point, float turn)
    {
        var height = point.Point.Y;
        var approach = agent.Approach;
        var target = approach.ControlPlace(point.XZPoint, height, turn, Agent.BallControlMode.DEFAULT);
        approach.MoveToBallPoint(target, point.XZPoint, approach.SpeedToMeet(point, target), approach.WatchesBall(point.XZPoint));
        var isWaiting = agent.CheckTargetReached(BallApproach.AtTarget) && MathF.Abs(turn) >= WaitingTurn && height < WaitingHeight;
        var mode = isWaiting ? Agent.BallControlMode.WAITING_BALL : Agent.BallControlMode.DEFAULT;
        var secondsToTouch = SCValues.GetControlDelay(height, agent.TurnWithBall, mode);
        if (BallApproach.TimeUntil(point) > secondsToTouch + HeadStart(point)) return false;

        approach.GlideTo(approach.ControlPlace(point.XZPoint, height, agent.TurnWithBall, mode), secondsToTouch);
        agent.ShowLogMsg("[ChasingNormal] Agent starts control.");
        agent.BallControl(height, mode);
        return true;
    }

    /// <summary>
    /// Seconds by which he begins early, for a fast ball goes half a metre in a step. Measured by the soak's column of touches:
    /// a falling ball meets the grass before its curve ends, and is ahead of its plan from there on.
    /// </summary>
    static float HeadStart(BallPoint point)
    {
        var hasBounced = !BallController.Instance.IsLowShoot && point.Type != PointType.PRE_PATH_END;
        return Clock.StepLength * (hasBounced ? 2 : 0.5f);
    }
}
