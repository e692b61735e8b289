using BallPoint = Game.Match.Ball.BallController.BallPoint;
using PointType = Game.Match.Ball.BallController.BallPoint.PointType;

namespace Game.Match.Ai;

/// <summary>
/// Follows his run to the ball beat by beat, and ends it: he controls the ball, strikes it, tackles, or runs after it when it rolls free.
/// </summary>
public sealed partial class OnInterceptTargetReached : ZVConditional
{
    // Metres at which he counts as being there
    const float AtTarget = 0.3f, NearForced = 0.5f, NearLooseBall = 1;
    /// <summary>Metres squared.</summary>
    const float AtBall = 3;

    BallPostBounce? m_ballPostBounce;
    CInterceptCalculator2d m_calculator2D = new();
    bool m_savedNextPointSet, m_makingAPlayModeSet;

    static AIManager Team => AIManager.Instance;
    static BallController Ball => BallController.Instance;

    public override void Begin()
    {
        base.Begin();
        m_calculator2D = new();
        m_ballPostBounce = Ball.GetPostBounceInstance();
        if (m_ballPostBounce is not null) m_ballPostBounce.OnPointsCachedCallback += OnPostPathEndPointsCached;
    }

    public override void End() => m_savedNextPointSet = m_makingAPlayModeSet = false;

    public override TreeStatus Update()
    {
        if (m_agent is null) return TreeStatus.Failure;
        // Both who go for the ball must have told their points first.
        if (!Team.InterceptPostProcessed) return TreeStatus.Running;
        if (m_agent.IsAttacker) TakeTeamsPoint();
        if (!m_savedNextPointSet)
        {
            m_agent.SavedNextPoint = Team.ActionManager.FindClosestPoint(m_agent.TargetPosition);
            m_savedNextPointSet = true;
        }
        if (Team.ForcedChosenOne is { } forced && forced.AgentType != m_agent.AgentType && GiveWay(forced) is { } status) return status;

        var turn = m_agent.Object.Forward.AngleTo(m_agent.SavedNextPoint.ClosestPointOnBounds - m_agent.Object.Position);
        return m_agent.CurrentInterceptionMode switch
        {
            Agent.InterceptionMode.CHASING_INTERCEPTION_KICK => RunToKick(),
            Agent.InterceptionMode.CHASING_NORMAL => RunToControl(turn),
            Agent.InterceptionMode.CHASING_BALL when Ball.Ball.MovementMode == BallMovementMode.Free => RunAfterLooseBall(turn),
            Agent.InterceptionMode.CHASING_BALL => WaitForLooseBall(),
            _ => TreeStatus.Running,
        };
    }

    void TakeTeamsPoint()
    {
        if (Team.AttackerNeedChanges)
        {
            Debugger.Log("AGENT", "Agente atacante actualiza su punto de intercepción.");
            Debugger.Log("AI", "Agente atacante actualiza su punto de intercepción.");
            OnPostProcessPointChanged(Team.GetNewAttackerCandidatePoint());
        }
        Team.ResetInterceptPostProcess();
    }

    public void OnPostProcessPointChanged(BallPoint selectedPoint)
    {
        var agent = m_agent!;
        agent.StoreInterceptPoint(selectedPoint);
        agent.Approach.MoveToBallPoint(
            selectedPoint.XZPoint, selectedPoint.XZPoint, selectedPoint.SpeedToReach, agent.Approach.WatchesBall(selectedPoint.XZPoint));
        agent.SetDebugPoint(selectedPoint.Point);
        agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_NORMAL;
        agent.LastExecutedActionPoint = null;
        agent.LastExecutedControlPoint = null;
    }

    /// <summary>He is done with this ball, one way or another.</summary>
    TreeStatus Finish(bool processed = false)
    {
        if (processed) m_agent!.InterceptionProcessed = true;
        m_agent!.IsLongPass = false;
        m_agent.Init();
        return TreeStatus.Success;
    }

    // ---- the play wants the other side to get it ----

    /// <summary>Returns null when he should go on as if the play had not decided who gets the ball.</summary>
    TreeStatus? GiveWay(Agent forced)
    {
        var agent = m_agent!;
        if (!agent.CheckTargetReached(NearForced))
        {
            var other = forced.IsDefender ? Team.ChasingDefender : Team.ChasingAttacker;
            if (other is not { ImpossibleControl: true }) return null;
            agent.ImpossibleControl = agent.InterceptionProcessed = true;
            agent.Init();
            return TreeStatus.Success;
        }
        var ball = Ball.GetRelevantBallPosition();
        if (Vector3.DistanceSquared(ball, agent.Object.Position) > AtBall) return TreeStatus.Running;
        var isValid = agent.StoredInterceptPoint is { } stored && agent.IsValidSpeed(stored.SpeedToReach);
        var isOtherAway = Team.TheChosenOne is { } chosen && Vector3.DistanceSquared(chosen.Object.Position, ball) > AtBall;
        if (isOtherAway && (isValid || agent.ChasingBall)) return TakeOver(isValid);
        Log.Write("AI", "TACKLE");
        agent.ForceStandTackle();
        return Finish(processed: true);
    }

    /// <summary>He takes the ball after all, because the one whom the play meant it for is nowhere near.</summary>
    TreeStatus TakeOver(bool isValid)
    {
        var agent = m_agent!;
        Debugger.Log("AI_MANAGER", "FORCED CHOSEN ONE IGNORED");
        var type = agent.StoredInterceptPoint?.Type;
        if (isValid && (type == PointType.PATH_END || agent.IsAttacker && type == PointType.PRE_PATH_END)) Ball.IgnoreNextPathEndSetup();
        if (agent is { ChasingInterceptionKick: true, IsAttacker: true }) agent.InterceptionKickChosenAttackerConfig();
        Team.TheChosenOne = agent;
        Team.ForcedChosenOne = null;
        return TreeStatus.Running;
    }

    // ---- a ball that he strikes first time ----

    TreeStatus RunToKick()
    {
        if (m_agent is not { StoredInterceptPoint: { } point, CurrentInterceptionKickData: { } data } agent) return Finish(processed: true);
        var left = TimeLeft(point);
        if (Agent.IsLogged) LogTiming(agent, point, data.AnimDelay);
        if (agent.CheckTargetReached(AtTarget)) agent.SetSpeed(0);
        if (agent.IsDefender && !agent.AmITheChosenOne()) agent.IgnoreAnimStopTimeEvent = true;
        if (!agent.Shooting && left <= data.AnimDelay)
        {
            agent.Run(agent.StartInterceptionKickAnimationAndPositionLerp());
            return TreeStatus.Running;
        }
        if (left > 0) return TreeStatus.Running;
        if (agent.AmITheChosenOne()) agent.InterceptionKickPostConfig(point.Point, true);
        else if (data.BallControllerConfigured) Ball.RestoreIgnorePathEndFlag();
        return Finish();
    }

    static void LogTiming(Agent agent, BallPoint point, float delay)
    {
        agent.ShowLogMsg($"m_agent.StoredInterceptPoint.PathProportion:{point.BallTimeToReach}");
        agent.ShowLogMsg($"m_agent.StoredInterceptPoint.PathDuration:{Ball.PathDuration}");
        agent.ShowLogMsg($"AnimDelay:{delay}");
        agent.ShowLogMsg("(m_agent.StoredInterceptPoint.Value.PathProportion * BallController.Instance.PathDuration) - " +
            $"BallController.Instance.ElapsedTimeFromStart:{TimeLeft(point)}");
    }

    static float TimeLeft(BallPoint point) => point.BallTimeToReach - Ball.ElapsedTimeFromStart;
}
