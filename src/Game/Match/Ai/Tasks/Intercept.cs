using PointType = Game.Match.Ball.BallController.BallPoint.PointType;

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

/// <summary>Chooses where he meets the ball and how: to control it, to strike it first time, or only to run after it. Then he starts.</summary>
public sealed class Intercept : ZVAction
{
    /// <summary>Metres a second that nobody can run.</summary>
    const float OutOfReach = 9999;
    /// <summary>Metres. A next point this near counts as reached where he meets the ball.</summary>
    const float AtNextPoint = 0.1f;
    const float Clearance = 30, HalfSpeed = 0.5f;

    public override TreeStatus Update()
    {
        if (m_agent is null) return TreeStatus.Failure;
        if (BallController.Instance.Ball.MovementMode == BallMovementMode.Init) return TreeStatus.Running;
        var points = ProcessInterestingPathPoints();
        var selected = SelectPoint(points);
        var kick = GetSelectedPointToInterceptionKick(points);
        if (Debugger.DebugEnabled)
        {
            Debugger.Log("AGENT", $"Punto de intercepción: {selected}");
            Debugger.Log("AGENT", $"Punto de remate: {kick}");
        }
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
    public BallController.BallPoint[] ProcessInterestingPathPoints()
    {
        var (agent, ball) = (m_agent!, BallController.Instance);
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
            if (Debugger.DebugEnabled) agent.ShowLogMsg($"pathInterestingPoints[{i}] -> {point.Point} -> {point.SpeedToReach}");
        }
        return points;
    }

    /// <summary>Degrees that he has to turn there, from his run to the ball to his way on.</summary>
    float TurnAt(Vector3 point)
    {
        var next = ActionsManager.Instance.FindClosestPoint(point);
        if (next.NextPointCollider is not { } box) return 0;
        var on = next.ClosestPointOnBounds - point;
        if (on.Length() <= AtNextPoint) on = (box.GetOrNone<ControlPoint>() is { } control ? control.Action?.Object.Position ?? point : box.Get<ActionPoint>().PlayerLookAt.Position) - point;
        return (point - m_agent!.Object.Position).AngleTo(on);
    }

    BallController.BallPoint SelectPoint(BallController.BallPoint[] points)
    {
        var agent = m_agent!;
        Debugger.Log("AGENT", agent.WasDesmarkingBeforeIntercept ? $"Agent {agent.Object.Name} desmarking" : $"Agent {agent.Object.Name} NOT desmarking");
        agent.IsLongPass = agent.WasDesmarkingBeforeIntercept || agent.IsAttacker && AIManager.Instance.ShouldUseLongPass();
        agent.WasDesmarkingBeforeIntercept = false;
        return InterceptUtils.GetSelectedPoint(agent, points,
            agent.IsLongPass ? InterceptUtils.SelectedPointStrategy.LONG_PASS : InterceptUtils.SelectedPointStrategy.LOWEST_DISTANCE, InterceptUtils.SelectedPointStrategy.BEST_POINT_TO_GO_STRAIGHT);
    }

    /// <summary>The first point at which an attacker can strike the ball from a place made for it.</summary>
    public BallController.BallPoint GetSelectedPointToInterceptionKick(BallController.BallPoint[] points)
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

    public bool DoInterceptionKick(BallController.BallPoint selectedPoint, ActionPoint? point)
    {
        m_agent!.ShowLogMsg("INTERCEPTION KICK!!!!");
        var lookAt = m_agent.IsDefender ? selectedPoint.XZPoint + Directions.Back * Clearance : point!.PlayerLookAt.Position;
        return m_agent.InterceptionKickInitialConfig(selectedPoint, lookAt, m_agent.IsDefender ? null : point);
    }

    /// <summary>False when he cannot make it after all. He would wait for that kick for ever.</summary>
    bool RunToKick(BallController.BallPoint kick)
    {
        Debugger.Log("AGENT", "ATTACKER INTERCEPTION KICK.");
        if (!DoInterceptionKick(kick, kick.IKActionPoint)) return false;
        m_agent!.StoreInterceptPoint(kick);
        m_agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_INTERCEPTION_KICK;
        return true;
    }

    void RunToBall(BallController.BallPoint point, bool endsAtRest)
    {
        var watchesBall = m_agent!.WatchesBall(point.XZPoint);
        if (m_agent.IsValidSpeed(point.SpeedToReach) && m_agent.IsValidHeight(point.Point.Y)) RunToControl(point, watchesBall);
        else RunAfterBall(point, watchesBall, endsAtRest);
    }

    void RunToControl(BallController.BallPoint point, bool watchesBall)
    {
        var agent = m_agent!;
        agent.StoreInterceptPoint(point);
        agent.MoveToBallPoint(point.XZPoint, point.XZPoint, point.SpeedToReach, watchesBall);
        Debugger.Log("AGENT", $"{agent.Object.Name}- selectedPoint.Point: {point.Point} selectedPoint.POINT_TYPE: {point.Type} selectedPoint.SpeedToReach:{point.SpeedToReach}");
        agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_NORMAL;
        if (!agent.IsDefender || !agent.CheckDefenderInterceptionKick(point.Point.Y, point.Point) || !agent.CheckIfPointIsInterceptable(point, point.Point + Directions.Back * Clearance, null)) return;
        Debugger.Log("AGENT", "DEFENDER INTERCEPTION KICK.");
        if (DoInterceptionKick(point, null)) agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_INTERCEPTION_KICK;
    }

    /// <summary>He cannot control it, but he can be near when it rolls.</summary>
    void RunAfterBall(BallController.BallPoint point, bool watchesBall, bool endsAtRest)
    {
        var agent = m_agent!;
        Debugger.Log("AGENT", endsAtRest ? "Agente va a un punto para luego pasar a ChasingBall." : "Control imposible.");
        if (endsAtRest) Debugger.Log("AI", "CHASING BALL ");
        agent.CurrentInterceptionMode = endsAtRest ? Agent.InterceptionMode.CHASING_BALL : Agent.InterceptionMode.CHASING_NORMAL;
        agent.MoveToBallPoint(point.Point, point.XZPoint, endsAtRest ? agent.MaxSpeed : agent.MaxSpeed * HalfSpeed, watchesBall);
        agent.ImpossibleControl = true;
    }

    TreeStatus ChaseBall(BallController.BallPoint selected)
    {
        var (agent, place) = (m_agent!, BallController.Instance.CurrentBallPosition());
        agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_BALL;
        Debugger.Log("AI", "CHASING BALL , Control Imposible");
        agent.Move(place, Ball, agent.MaxSpeed, true, false);
        Report(selected, new() { Point = place });
        return TreeStatus.Success;
    }

    /// <summary>Both who go for the ball tell the team, which compares their points.</summary>
    void Report(BallController.BallPoint selected, BallController.BallPoint reported)
    {
        var (agent, team) = (m_agent!, AIManager.Instance);
        agent.IsIntercepting = true;
        agent.SetDebugPoint(selected.Point);
        Debugger.Log("AGENT", $"{(agent.IsDefender ? "Defensor" : "Atacante")} envia punto candidato [{reported.Point}] -> {reported.Type} a AIManager");
        if (agent.IsDefender) team.SetDefenderSelectedPoint(reported);
        else team.SetAttackerSelectedPoint(reported);
    }
}
