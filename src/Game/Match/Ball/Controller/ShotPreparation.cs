namespace Game.Match.Ball;

/// <summary>Gets ball, shooter, camera and shoot zone ready for a kick, and keeps the ball's place for a retry.</summary>
sealed class ShotPreparation(BallController controller, BallFlight flight, BallTether tether)
{
    const string LogTag = "BALL";
    /// <summary>The ball is drawn to a running shooter's foot with this strength, and for as many game seconds.</summary>
    const float CarryLerp = 0.33f;

    readonly ShootZoneSetup zone = new(controller);
    Vector3 BallSavedPosition;
    Quaternion BallControllerSavedRotation = Quaternion.Identity;
    bool m_afterRewind;

    public Agent? ShootingAgent { get; private set; }

    BallSim Ball => controller.Ball;
    /// <summary>Stands at the ball and faces the aim.</summary>
    SceneObject Origin => controller.Object;

    /// <summary>Lays a loose ball down at an object's place.</summary>
    public void SetBall(SceneObject place)
    {
        Ball.BallCollider.IsEnabled = false;
        controller.Reset();
        controller.StopRoutines();
        Ball.Object.Position = place.Position;
        Origin.Rotation = Ball.Object.Rotation = place.Rotation;
        flight.Clear(place.Position);
        MoveToBall();
        Ball.ResetTrail();
        controller.BallCurves.Init();
        tether.m_ballMovementLerp = 1;
        AIManager.Instance.AgentWithBall = AIManager.Instance.LastAgentWithBall = null;
        SequenceMNG.Instance.StartAgent.OrNone()?.GetOrNone<Agent>()?.LastExecutedActionPoint = null;
        setBall();
    }

    /// <summary>Lets the ball go, and has the footballers decide who runs for it.</summary>
    void setBall()
    {
        Ball.MovementMode = BallMovementMode.Free;
        AIManager.Instance.CheckChasingAgents();
        Ball.BallCollider.IsEnabled = true;
    }

    /// <summary>Time stands still and the user may swipe. After a rewind the ball goes back to its saved place.</summary>
    public void InitBallLaunch(Agent? agent, Quaternion? rotation)
    {
        ReplayMNG.Instance.Playing = false;
        Debugger.Log(LogTag, "InitBallLaunch...");
        ForgetLastKick();
        controller.BallSwipe.Reset();
        if (agent is null) Debugger.LogError(LogTag, "InitBallLaunch with null agent");
        else TakeShooter(agent);
        if (rotation is { } direction) Origin.Rotation = direction;

        var fromRewind = m_afterRewind;
        if (fromRewind) ReturnToSavedPlace(agent);
        else TakePlaceOfBall();

        zone.ConfigureShootZone(fromRewind);
        if (!fromRewind) SettleView();
        AIManager.Instance.UpdateInteractionPlanes();
        AnnounceReady();
    }

    /// <summary>Prepares a kick for which nobody is asked to swipe.</summary>
    public void InitAutomatic(Agent? agent, Quaternion? rotation)
    {
        ReplayMNG.Instance.Playing = false;
        Debugger.Log(LogTag, "AutoplayInitBallLaunch...");
        flight.m_ignorePathEndSetup = false;
        ForgetLastKick();
        if (agent is not null) TakeShooter(agent);
        if (rotation is { } direction) Origin.Rotation = direction;
        AnnounceReady();
    }

    /// <summary>In a play that keeps time running the ball first comes to the shooter's foot. Then he may swipe.</summary>
    public void InitWhileTimeRuns(Agent agent, Quaternion? rotation)
    {
        ForgetLastKick();
        Origin.Rotation = rotation ?? agent.Object.Rotation;
        ZVCamera.Instance.InteractionMode(agent.Object);

        var liesStill = agent.CurrentActionPoint.OrNone() is { IsSpecialShoot: true };
        var place = liesStill ? Ball.Object.Position : agent.Object.Position - SCValues.SHOOT_01_OFFSET;
        var carry = liesStill ? 0 : CarryLerp;
        SetBallPosition(place, carry);
        controller.CallAfter(carry, FinishInitBallLaunch_NoTimeFreeze);
        ShootingAgent = agent;
        Origin.Rotation = AimOf(agent, place);
    }

    void SetBallPosition(Vector3 pos, float movementLerp)
    {
        flight.EndPoint = Origin.Position = pos;
        tether.TieToPoint(pos, movementLerp);
    }

    void FinishInitBallLaunch_NoTimeFreeze()
    {
        tether.Release();
        zone.ConfigureShootZone(fromRewind: false);
        controller.BallCurves.Init();
        controller.BallSwipe.InitSwipe(true);
        tether.m_ballMovementLerp = 1;
        Ball.MovementMode = BallMovementMode.Init;
        SCEvents.Notify(SCEventTypes.BallReadyToLaunch);
    }

    void ForgetLastKick()
    {
        controller.Reset();
        Ball.ResetTrail();
        controller.BallCurves.Init();
    }

    void AnnounceReady()
    {
        AIManager.Instance.ClearChosenOne();
        tether.m_ballMovementLerp = 1;
        SCEvents.Notify(SCEventTypes.BallReadyToLaunch);
    }

    void TakeShooter(Agent agent)
    {
        Debugger.Log(LogTag, $"...Agent->{agent.Object.Name}");
        agent.EnableInteractionPlane(false);
        ShootingAgent = agent;
        Origin.Rotation = agent.Object.Rotation;
        if (!agent.IsDefender) ZVCamera.Instance.InteractionMode(agent.Object);
        AIManager.Instance.AgentWithBall = agent;
    }

    void MoveToBall() => Origin.Position = controller.BallTarget.Object.Position = Ball.Object.Position;

    void TakePlaceOfBall()
    {
        MoveToBall();
        Ball.Object.DrawWhereItIs();
    }

    void SettleView()
    {
        if (ShootingAgent.OrNone() is not { IsDefender: false } shooter || controller.ActionPointOfShooter is not { } actionPoint) return;
        if (actionPoint.AllowShoot) ZVCamera.Instance.SettleOnShot(actionPoint, shooter);
        else ZVCamera.Instance.SettleOnPass();
    }

    void ReturnToSavedPlace(Agent? agent)
    {
        Debugger.Log(LogTag, "...from rewind");
        m_afterRewind = false;
        Origin.Position = controller.BallTarget.Object.Position = Ball.Object.Position = BallSavedPosition;
        if (agent is null) return;
        Origin.Rotation = AimOf(agent, BallSavedPosition);
        controller.ActionPointOfShooter?.ApplyConfig();
    }

    Quaternion AimOf(Agent shooter, Vector3 from) => shooter.CurrentActionPoint.OrNone() is { } actionPoint
        ? Turn.Towards(actionPoint.PlayerLookAt.Position - from)
        : BallControllerSavedRotation;

    public void Save()
    {
        BallSavedPosition = Ball.Object.Position;
        BallControllerSavedRotation = Origin.Rotation;
    }

    /// <summary>The ball itself is not moved here, but by the next <see cref="InitBallLaunch"/>.</summary>
    public void Restore()
    {
        Ball.BallCollider.IsEnabled = true;
        Ball.ShowTrail();
        Origin.Position = BallSavedPosition;
        // When a duel is fought again, the footballer may reach another place, and the next swipe is from there.
        m_afterRewind = ReplayMNG.Instance.CurrentReplayMode == ReplayMNG.ReplayMode.NORMAL;
    }

    public void ForgetRewind() => m_afterRewind = false;
}
