using BallPoint = Game.Match.Ball.BallController.BallPoint;
using PointType = Game.Match.Ball.BallController.BallPoint.PointType;
using Strategy = Game.Match.Ai.InterceptUtils.SelectedPointStrategy;

namespace Game.Match.Ai;

/// <summary>He is one of the two who go for the ball, and not done with it.</summary>
public sealed class CheckIntercept : ZVConditional
{
    public override TreeStatus Update()
    {
        var team = AIManager.Instance;
        if (m_agent is null || team.AgentWithBall is { } holder && holder != m_agent) return TreeStatus.Failure;
        if (BallController.Instance.IsDone || m_agent.InterceptionProcessed || m_agent.IHaveTheBall) return TreeStatus.Failure;
        return Holds(m_agent == team.ChasingAttacker || m_agent == team.ChasingDefender);
    }
}

/// <summary>
/// Chooses where he meets the ball and how: to control it, to strike it first time, or only to run after it. Then he starts.
/// </summary>
public sealed class Intercept : ZVAction
{
    /// <summary>A speed that nobody can run, which rules a point out.</summary>
    const float OutOfReach = 9999;
    /// <summary>Metres. A next point this near counts as reached where he meets the ball.</summary>
    const float AtNextPoint = 0.1f;
    const float HalfSpeed = 0.5f;

    public override TreeStatus Update()
    {
        if (m_agent is null) return TreeStatus.Failure;
        if (BallController.Instance.Ball.MovementMode == BallMovementMode.Init) return TreeStatus.Running;
        var points = ProcessInterestingPathPoints();
        var selected = SelectPoint(points);
        var kick = GetSelectedPointToInterceptionKick(points);
        Debugger.Log("AGENT", $"Punto de intercepción: {selected}");
        Debugger.Log("AGENT", $"Punto de remate: {kick}");
        if (m_agent.IsAttacker) AIManager.Instance.SetAttackerInterceptionCandidates(points);
        else AIManager.Instance.SetDefenderInterceptionCandidates(points);
        if (points.Length == 0) return ChaseBall(selected);
        if (selected.Type == PointType.NONE && kick.Type == PointType.NONE) return TreeStatus.Failure;

        var isKick = kick.Type != PointType.NONE && RunToKick(kick);
        if (!isKick) RunToBall(selected, endsAtRest: points[^1].Type == PointType.FINAL_BALL_POS);
        Report(selected, isKick ? kick : selected);
        return TreeStatus.Success;
    }

    // ---- which point ----

    /// <summary>Works out for each point of the ball's way how fast he must run to control the ball there.</summary>
    public BallPoint[] ProcessInterestingPathPoints()
    {
        var agent = m_agent!;
        var ball = BallController.Instance;
        var points = ball.GetPathInterestingPoints();
        for (var i = 0; i < points.Length; i++)
        {
            ref var point = ref points[i];
            point.SpeedToReach = agent.CalculateSpeedToReachBallPoint(point);
            if (agent.IsValidSpeed(point.SpeedToReach) && point.Point.Y <= SCPublicParams.Instance.MAX_HIGH_CONTROL_HEIGHT)
            {
                var delay = SCValues.GetControlDelay(point.Point.Y, TurnAt(point.Point), Agent.BallControlMode.DEFAULT);
                if (delay > point.BallTimeToReach || point.BallTimeToReach < ball.ElapsedTimeFromStart) point.SpeedToReach = OutOfReach;
            }
            if (Agent.IsLogged) agent.ShowLogMsg($"pathInterestingPoints[{i}] -> {point.Point} -> {point.SpeedToReach}");
        }
        return points;
    }

    /// <summary>Degrees that he has to turn there, from his run to the ball to his way on.</summary>
    float TurnAt(Vector3 point)
    {
        var next = ActionsManager.Instance.FindClosestPoint(point);
        if (next.NextPointCollider is not { } box) return 0;
        var on = next.ClosestPointOnBounds - point;
        if (on.Length() <= AtNextPoint) on = Beyond(box) - point;
        return (point - m_agent!.Object.Position).AngleTo(on);
    }

    /// <summary>Where it goes on from a point of the play.</summary>
    static Vector3 Beyond(BoxCollider box) => box.GetOrNone<ControlPoint>() is { } control
        ? (control.Action?.Object ?? box.Object).Position
        : box.Get<ActionPoint>().PlayerLookAt.Position;

    BallPoint SelectPoint(BallPoint[] points)
    {
        var agent = m_agent!;
        Debugger.Log("AGENT", $"Agent {agent.Object.Name} {(agent.WasDesmarkingBeforeIntercept ? "" : "NOT ")}desmarking");
        agent.IsLongPass = agent.WasDesmarkingBeforeIntercept || agent.IsAttacker && AIManager.Instance.ShouldUseLongPass();
        agent.WasDesmarkingBeforeIntercept = false;
        var strategy = agent.IsLongPass ? Strategy.LONG_PASS : Strategy.LOWEST_DISTANCE;
        return InterceptUtils.GetSelectedPoint(agent, points, strategy, Strategy.BEST_POINT_TO_GO_STRAIGHT);
    }

    /// <summary>The first point at which an attacker can strike the ball from a place made for it.</summary>
    public BallPoint GetSelectedPointToInterceptionKick(BallPoint[] points)
    {
        if (m_agent is { IsAttacker: true })
            foreach (var point in points)
                if (m_agent.IsValidSpeed(point.SpeedToReach)
                    && ActionsManager.Instance.FindActionPointWhichContainsPoint(point.XZPoint) is { } aim
                    && m_agent.CheckIfPointIsInterceptable(point, aim.PlayerLookAt.Position, aim)
                    && m_agent.CheckInterceptionKick(point.Point.Y, aim)) return point with { IKActionPoint = aim };
        return new(PointType.NONE, Vector3.Zero, -1, 0);
    }

    // ---- the run ----

    public bool DoInterceptionKick(BallPoint selectedPoint, ActionPoint? point)
    {
        m_agent!.ShowLogMsg("INTERCEPTION KICK!!!!");
        var lookAt = m_agent.IsDefender ? selectedPoint.XZPoint + Directions.Back * AgentKicks.Clearance : point!.PlayerLookAt.Position;
        return m_agent.InterceptionKickInitialConfig(selectedPoint, lookAt, m_agent.IsDefender ? null : point);
    }

    /// <summary>False when he cannot make the kick after all. He must then run to the ball instead, or he would wait for ever.</summary>
    bool RunToKick(BallPoint kick)
    {
        Debugger.Log("AGENT", "ATTACKER INTERCEPTION KICK.");
        if (!DoInterceptionKick(kick, kick.IKActionPoint)) return false;
        m_agent!.StoreInterceptPoint(kick);
        m_agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_INTERCEPTION_KICK;
        return true;
    }

    void RunToBall(BallPoint point, bool endsAtRest)
    {
        var watchesBall = m_agent!.Approach.WatchesBall(point.XZPoint);
        if (m_agent.Approach.CanControlAt(point)) RunToControl(point, watchesBall);
        else RunAfterBall(point, watchesBall, endsAtRest);
    }

    void RunToControl(BallPoint point, bool watchesBall)
    {
        var agent = m_agent!;
        agent.StoreInterceptPoint(point);
        agent.Approach.MoveToBallPoint(point.XZPoint, point.XZPoint, point.SpeedToReach, watchesBall);
        Debugger.Log("AGENT", $"{agent.Object.Name}- selectedPoint.Point: {point.Point} " +
            $"selectedPoint.POINT_TYPE: {point.Type} selectedPoint.SpeedToReach:{point.SpeedToReach}");
        agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_NORMAL;
        if (agent.IsDefender) TryToClearFirstTime(agent, point);
    }

    void TryToClearFirstTime(Agent agent, BallPoint point)
    {
        if (!agent.CheckDefenderInterceptionKick(point.Point.Y, point.Point)) return;
        if (!agent.CheckIfPointIsInterceptable(point, point.Point + Directions.Back * AgentKicks.Clearance, null)) return;
        Debugger.Log("AGENT", "DEFENDER INTERCEPTION KICK.");
        if (DoInterceptionKick(point, null)) agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_INTERCEPTION_KICK;
    }

    /// <summary>He cannot control it, but he can be near when it rolls.</summary>
    void RunAfterBall(BallPoint point, bool watchesBall, bool endsAtRest)
    {
        var agent = m_agent!;
        Debugger.Log("AGENT", endsAtRest ? "Agente va a un punto para luego pasar a ChasingBall." : "Control imposible.");
        if (endsAtRest) Debugger.Log("AI", "CHASING BALL ");
        agent.CurrentInterceptionMode = endsAtRest ? Agent.InterceptionMode.CHASING_BALL : Agent.InterceptionMode.CHASING_NORMAL;
        agent.Approach.MoveToBallPoint(point.Point, point.XZPoint, endsAtRest ? agent.MaxSpeed : agent.MaxSpeed * HalfSpeed, watchesBall);
        agent.ImpossibleControl = true;
    }

    TreeStatus ChaseBall(BallPoint selected)
    {
        var agent = m_agent!;
        var place = BallController.Instance.CurrentBallPosition();
        agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_BALL;
        Debugger.Log("AI", "CHASING BALL , Control Imposible");
        agent.Move(place, Ball, agent.MaxSpeed, true, false);
        Report(selected, new() { Point = place });
        return TreeStatus.Success;
    }

    /// <summary>Both who go for the ball tell the team, which compares their points.</summary>
    void Report(BallPoint selected, BallPoint reported)
    {
        var agent = m_agent!;
        var team = AIManager.Instance;
        agent.IsIntercepting = true;
        agent.SetDebugPoint(selected.Point);
        var side = agent.IsDefender ? "Defensor" : "Atacante";
        Debugger.Log("AGENT", $"{side} envia punto candidato [{reported.Point}] -> {reported.Type} a AIManager");
        if (agent.IsDefender) team.SetDefenderSelectedPoint(reported);
        else team.SetAttackerSelectedPoint(reported);
    }
}
