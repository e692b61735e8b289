using PointType = Game.Match.Ball.BallController.BallPoint.PointType;

namespace Game.Match.Ai;

/// <summary>He runs for a ball that the play wants the other side to get. He leaves it to them, unless they are nowhere near.</summary>
static class YieldingRun
{
    /// <summary>Metres.</summary>
    const float Arrived = 0.5f;
    /// <summary>Metres squared.</summary>
    const float AtBall = 3;

    /// <summary>Returns whether he is done with the ball, or null when he should run on as if the play had not decided.</summary>
    /// <param name="forced">The footballer who must get the ball.</param>
    public static bool? Follow(Agent agent, Agent forced)
    {
        var team = AIManager.Instance;
        if (!agent.CheckTargetReached(Arrived))
        {
            var other = forced.IsDefender ? team.ChasingDefender : team.ChasingAttacker;
            if (other is not { ImpossibleControl: true }) return null;
            agent.ImpossibleControl = agent.InterceptionProcessed = true;
            return true;
        }
        var ball = BallController.Instance.GetRelevantBallPosition();
        if (Vector3.DistanceSquared(ball, agent.Object.Position) > AtBall) return false;
        var canControl = agent.StoredInterceptPoint is { } stored && agent.IsValidSpeed(stored.SpeedToReach);
        var isOtherAway = team.TheChosenOne is { } chosen && Vector3.DistanceSquared(chosen.Object.Position, ball) > AtBall;
        if (isOtherAway && (canControl || agent.ChasingBall))
        {
            TakeOver(agent, canControl);
            return false;
        }
        Log.Write("AI", "TACKLE");
        agent.ForceStandTackle();
        agent.InterceptionProcessed = true;
        return true;
    }

    static void TakeOver(Agent agent, bool canControl)
    {
        Debugger.Log("AI_MANAGER", "FORCED CHOSEN ONE IGNORED");
        var type = agent.StoredInterceptPoint?.Type;
        if (canControl && (type == PointType.PATH_END || agent.IsAttacker && type == PointType.PRE_PATH_END))
            BallController.Instance.IgnoreNextPathEndSetup();
        if (agent is { ChasingInterceptionKick: true, IsAttacker: true }) agent.InterceptionKickChosenAttackerConfig();
        AIManager.Instance.TheChosenOne = agent;
        AIManager.Instance.ForcedChosenOne = null;
    }
}
