using BallPoint = Game.Match.Ball.BallController.BallPoint;
using PointType = Game.Match.Ball.BallController.BallPoint.PointType;

namespace Game.Match.Ai;

/// <summary>How he brings the ball under control: on its way, or when it rolls free.</summary>
public sealed partial class OnInterceptTargetReached
{
    /// <summary>Degrees and metres. If he must turn this far with a ball this low, he stands and lets it come.</summary>
    const float WaitingTurn = 85, WaitingHeight = 0.2f;
    /// <summary>Metres a second, squared.</summary>
    const float StillBall = 0.1f, SlowBall = 0.5f;
    /// <summary>Metres, squared.</summary>
    const float AtRestPoint = 1, AtRunTarget = 0.5f;

    TreeStatus RunToControl(float turn)
    {
        var agent = m_agent!;
        if (agent.ImpossibleControl)
        {
            var isOver = agent.CheckTargetReached(AtTarget) || agent.IsControlling || Ball.Ball.MovementMode == BallMovementMode.Free;
            if (isOver) ChaseBallInstead(agent);
            return TreeStatus.Running;
        }
        if (!agent.AmITheChosenOne() || agent is not { IsControlling: false, StoredInterceptPoint: { } point }) return TreeStatus.Running;
        return MeetBall(point, turn) ? Finish() : TreeStatus.Running;
    }

    static void ChaseBallInstead(Agent agent)
    {
        agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_BALL;
        Debugger.Log("AI", "CHASING BALL , ???");
        agent.ImpossibleControl = false;
        agent.ClearInterceptPoint();
        agent.Init();
    }

    /// <summary>Runs to where his foot will meet the ball, and begins the movement in time. Answers whether it has begun.</summary>
    bool MeetBall(BallPoint point, float turn)
    {
        var agent = m_agent!;
        var height = point.Point.Y;
        var target = ControlPlace(point.XZPoint, height, turn, Agent.BallControlMode.DEFAULT);
        var approach = agent.Approach;
        approach.MoveToBallPoint(target, point.XZPoint, approach.SpeedToMeet(point, target), approach.WatchesBall(point.XZPoint));
        var isWaiting = agent.CheckTargetReached(AtTarget) && MathF.Abs(turn) >= WaitingTurn && height < WaitingHeight;
        var mode = isWaiting ? Agent.BallControlMode.WAITING_BALL : Agent.BallControlMode.DEFAULT;
        var secondsToTouch = SCValues.GetControlDelay(height, agent.TurnWithBall, mode);
        if (TimeLeft(point) > secondsToTouch + HeadStart(point)) return false;

        approach.GlideTo(ControlPlace(point.XZPoint, height, agent.TurnWithBall, mode), secondsToTouch);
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
        var hasBounced = !Ball.IsLowShoot && point.Type != PointType.PRE_PATH_END;
        return Clock.StepLength * (hasBounced ? 2 : 0.5f);
    }

    /// <summary>Where he stands when his foot meets a ball at a place.</summary>
    Vector3 ControlPlace(Vector3 groundPoint, float height, float turn, Agent.BallControlMode mode) =>
        Team.PlaceAtBall(groundPoint, m_agent!.Object.Rotation, SCValues.GetControlOffset(height, turn, mode));

    /// <summary>The ball still flies. When he is below it and it does not come, he slides in.</summary>
    TreeStatus WaitForLooseBall()
    {
        var agent = m_agent!;
        if (!agent.CheckTargetReached(NearLooseBall)) return TreeStatus.Running;
        agent.ForceStandTackle();
        agent.Move(Ball.CurrentBallPositionXZ(), Ball.Ball.Object, agent.MaxSpeed, true, false);
        return Finish(processed: true);
    }

    TreeStatus RunAfterLooseBall(float turn)
    {
        var agent = m_agent!;
        var velocity = Ball.Ball.velocity;
        agent.ImpossibleControl = false;
        if (agent.IsLongPass && IsOnTheWayToRestPoint(agent) && velocity.LengthSquared() > SlowBall) return TreeStatus.Running;
        agent.IsLongPass = false;
        var place = Ball.CurrentBallPosition();
        var here = agent.Object.Position;
        m_calculator2D.ChaserPosition = new(here.X, here.Z);
        m_calculator2D.ChaserSpeed = agent.MaxSpeed;
        m_calculator2D.RunnerPosition = new(place.X, place.Z);
        m_calculator2D.RunnerVelocity = new(velocity.X, velocity.Z);

        if (m_calculator2D.RunnerVelocity.LengthSquared < StillBall)
            return GoTo(Ball.CurrentBallPositionXZ(), agent.MaxSpeed, place.Y, turn);
        if (m_calculator2D.InterceptionPossible)
        {
            if (Agent.IsLogged) agent.ShowLogMsg($"m_calculator2D.TimeToInterception -> {m_calculator2D.TimeToInterception}");
            var point = m_calculator2D.InterceptionPoint;
            return GoTo(new((float)point.X, 0, (float)point.Y), (float)m_calculator2D.ChaserVelocity.Length, place.Y, turn);
        }
        Debugger.Log("AGENT", "m_calculator2D.InterceptionPossible: false -> perseguimos la pelota.");
        agent.Move(place, Ball.Ball.Object, agent.MaxSpeed, true, false);
        return TreeStatus.Running;
    }

    static bool IsOnTheWayToRestPoint(Agent agent) =>
        Vector3.DistanceSquared(agent.Object.Position, Ball.FinalBallPosition) > AtRestPoint
        && Vector3.DistanceSquared(agent.Object.Position, agent.TargetPosition) > AtRunTarget;

    /// <summary>To where he meets the rolling ball. The one who gets it takes it in his stride.</summary>
    TreeStatus GoTo(Vector3 point, float speed, float height, float turn)
    {
        var agent = m_agent!;
        agent.Move(ControlPlace(point, height, turn, Agent.BallControlMode.CHASING_BALL), Ball.Ball.Object, speed, true, false);
        if (!agent.AmITheChosenOne() || agent.IsControlling) return TreeStatus.Running;
        var delay = SCValues.GetControlDelay(height, turn, Agent.BallControlMode.CHASING_BALL);
        if (m_calculator2D.TimeToInterception > delay) return TreeStatus.Running;
        agent.ShowLogMsg("BallControl");
        agent.BallControl(height, Agent.BallControlMode.CHASING_BALL);
        return Finish();
    }

    /// <summary>The ball's run after its flight is known now. It tells how high the ball will be where he meets it.</summary>
    public void OnPostPathEndPointsCached(Vector3[] cachedPoints)
    {
        Debugger.Log("BALL", "OnPostPathEndPointsCached");
        if (m_ballPostBounce is not null) m_ballPostBounce.OnPointsCachedCallback -= OnPostPathEndPointsCached;
        if (m_agent is not { ChasingBall: false, StoredInterceptPoint: { } stored } agent || cachedPoints.Length == 0) return;
        var nearest = stored.Type == PointType.POST_PATH_END
            ? cachedPoints.MinBy(point => Vector3.DistanceSquared(point, stored.Point))
            : cachedPoints[0];
        Debugger.Log("BALL", $"Seleccionamos punto {nearest} para setear altura de {stored.Point}");
        agent.StoreInterceptPoint(stored with { Point = stored.Point with { Y = nearest.Y } });
    }

    /// <summary>A defender who runs to the same point as the attacker goes for another one, to be in the way.</summary>
    public void CheckOtherChaserPoint()
    {
        if (m_agent is not { IsDefender: true } agent || Team.TheChosenOne is null || agent.AmITheChosenOne() || m_makingAPlayModeSet)
            return;
        if (Team.AttackerInterceptPoint?.Index is not { } index || index != Team.DefenderInterceptPoint?.Index) return;
        foreach (var point in Team.DefenderProcessedPoints)
        {
            if (point.SpeedToReach <= agent.MaxSpeed) continue;
            Debugger.Log("AGENT", $"Defensor va ahora a un nuevo punto al cual no podrá controlar -> {point}");
            agent.StoreInterceptPoint(point with { SpeedToReach = agent.MaxSpeed });
            agent.Move(point.XZPoint, Ball.Ball.Object, agent.MaxSpeed, true, false);
            m_makingAPlayModeSet = true;
            return;
        }
    }
}
