namespace Game.Match.Ball;

/// <summary>Puts the ball where it belongs: loose on the grass, ready for a swipe, at a foot or in a hand.</summary>
public sealed partial class BallController
{
    const float ShortestGoalDistance = 0.5f, UsualZoneLength = 30, ZoneLengthFactor = 1.5f;
    const float LeastShareBeforeZone = 0.33f, UsualShareBeforeZone = 0.66f;

    bool m_afterRewind;

    // What the action point of the next kick allows
    public bool AllowShoot { get; set; } = true;
    public bool AllowPass { get; set; } = true;
    public float MaxLowPassDistance { get; set; }
    public float MaxLowShootDistance { get; set; }
    public float MinShootZoneDistance { get; set; }
    public float MaxShootZoneDistance { get; set; }
    public float ShootZoneAngle { get; set; }

    /// <summary>How strongly the ball is drawn to its target in each physics step, 0 to 1.</summary>
    public float BallMovementLerp { get; set; } = 1;
    public Agent? ShootingAgent { get; private set; }
    /// <summary>The ball lies ready, and it is this player's turn.</summary>
    public bool IsAwaitingSwipe => ShootZone.IsOpen && m_swipeEnabled;

    // What a retry returns to
    public Vector3 BallSavedPosition { get; set; }
    public Quaternion BallControllerSavedRotation { get; set; } = Quaternion.Identity;

    /// <summary>Where the shooter aims from: the action point he stands at, or that of his first-time kick.</summary>
    public ActionPoint? ActionPointOfShooter =>
        ShootingAgent.OrNone()?.CurrentActionPoint.OrNone() ?? ShootingAgent.OrNone()?.CurrentInterceptionKickData?.ActionPoint.OrNone();

    /// <summary>Lays a loose ball down.</summary>
    public void SetBall(SceneObject t)
    {
        Ball.StopRoutines();
        Ball.BallCollider.IsEnabled = false;
        Reset();
        StopRoutines();
        Ball.BallRigidbody.Halt();
        Object.Position = Ball.Object.Position = t.Position;
        Object.Rotation = Ball.Object.Rotation = t.Rotation;
        PathEndPoint = PathStartPoint = t.Position;
        m_ballCurve?.Clear();
        Object.Position = BallTarget.Object.Position = Ball.Object.Position;
        Ball.ResetTrail();
        BallCurves.Init();
        BallMovementLerp = 1;
        AIManager.Instance.AgentWithBall = AIManager.Instance.LastAgentWithBall = null;
        if (SequenceMNG.Instance.StartAgent.OrNone()?.GetOrNone<Agent>() is { } first) first.LastExecutedActionPoint = null;
        setBall();
    }

    /// <summary>Lets the ball go and asks who runs for it.</summary>
    public void setBall()
    {
        Ball.MovementMode = BallMovementMode.Free;
        AIManager.Instance.CheckChasingAgents();
        Ball.BallCollider.IsEnabled = true;
    }

    /// <summary>Time stands still and the user may swipe. After a rewind the ball goes back to where it was then.</summary>
    public void InitBallLaunch(Agent? agent, Quaternion? rotation = null, bool development = false)
    {
        ReplayMNG.Instance.Playing = false;
        Debugger.Log(LogTag, "InitBallLaunch...");
        Reset();
        Ball.ResetTrail();
        BallSwipe.Reset();
        BallCurves.Init();
        if (agent is null) Debugger.LogError(LogTag, "InitBallLaunch with null agent");
        else TakeShooter(agent);
        if (rotation is { } direction) Object.Rotation = direction;

        var fromRewind = m_afterRewind;
        if (fromRewind) ReturnToSavedPlace(agent);
        else TakePlaceOfBall();

        ConfigureShootZone(fromRewind);
        AIManager.Instance.UpdateInteractionPlanes();
        AIManager.Instance.ClearChosenOne();
        BallMovementLerp = 1;
        SCEvents.Notify(SCEventTypes.BallReadyToLaunch);
    }

    void TakeShooter(Agent agent)
    {
        Debugger.Log(LogTag, $"...Agent->{agent.Object.Name}");
        agent.EnableInteractionPlane(false);
        ShootingAgent = agent;
        Object.Rotation = agent.Object.Rotation;
        if (!agent.IsDefender) ZVCamera.Instance.InteractionMode(agent.Object);
        AIManager.Instance.AgentWithBall = agent;
    }

    void TakePlaceOfBall()
    {
        Object.Position = BallTarget.Object.Position = Ball.Object.Position;
        Ball.Object.DrawWhereItIs();
        if (ShootingAgent.OrNone() is { IsDefender: false } shooter && ActionPointOfShooter is { AllowShoot: true } actionPoint)
            ZVCamera.Instance.SettleOnShot(actionPoint, shooter);
    }

    void ReturnToSavedPlace(Agent? agent)
    {
        Debugger.Log(LogTag, "...from rewind");
        m_afterRewind = false;
        Object.Position = BallTarget.Object.Position = Ball.Object.Position = BallSavedPosition;
        if (agent is null) return;
        Object.Rotation = AimOf(agent, BallSavedPosition);
        ActionPointOfShooter?.ApplyConfig();
    }

    Quaternion AimOf(Agent shooter, Vector3 from)
    {
        if (shooter.CurrentActionPoint.OrNone() is not { } actionPoint) return BallControllerSavedRotation;
        return Turn.Towards(actionPoint.PlayerLookAt.Position - from);
    }

    /// <summary>Says where on the pitch the swipe may end.</summary>
    public void ConfigureShootZone(bool fromRewind)
    {
        if (ShootingAgent.OrNone() is { IsDefender: true }) return;
        var actionPoint = ActionPointOfShooter;
        if (actionPoint is null)
            Debugger.LogError(LogTag, "ConfigureShootZone: No hay action point asignado para configurar la zona de disparo");

        if (!AllowPass) ConfigureZoneForShot(actionPoint);
        else if (!AllowShoot && !IsTeamMateInView(actionPoint))
        {
            // Nobody to pass to in sight: view and zone turn towards the nearest team-mate.
            if (!fromRewind) ZVCamera.Instance.CorrectYaw();
            ShowZone(actionPoint);
            ShootZone.TurnBy(ZVCamera.Instance.CorrectedYaw / 2);
        }
        else
        {
            if (actionPoint is { ApplyMaxDistance: true } && ShootingAgent.OrNone() is { } shooter) LimitReach(actionPoint, shooter);
            ShowZone(actionPoint);
        }
    }

    void ShowZone(ActionPoint? actionPoint) => ShootZone.Init(
        Object, actionPoint, VuruduCore.ShowShootZone, useLow: AllowPass,
        MaxLowPassDistance, MinShootZoneDistance, MaxShootZoneDistance, ShootZoneAngle);

    /// <summary>Only the goal counts: the zone begins two thirds of the way to it, and is the wider the nearer the goal is.</summary>
    void ConfigureZoneForShot(ActionPoint? actionPoint)
    {
        var distance = Vector3.Distance(Object.Position, AIManager.Instance.GoalCenterReference.Position);
        MinShootZoneDistance = distance * ShareOfWayBeforeZone(distance);
        MaxShootZoneDistance = Math.Max(ZoneLengthFactor * distance, UsualZoneLength);
        var angle = ShootZoneAngle * KMath.Remap(Math.Clamp(distance, ShortestGoalDistance, 10), 1, 10, 2, 0.66f);
        ShootZone.Init(Object, actionPoint, !VuruduCore.IsTutorialMatch, false, 0, MinShootZoneDistance, MaxShootZoneDistance, angle);
    }

    static float ShareOfWayBeforeZone(float distance)
    {
        if (distance <= ShortestGoalDistance) return LeastShareBeforeZone;
        return KMath.Remap(distance, ShortestGoalDistance, Math.Min(distance, UsualZoneLength), LeastShareBeforeZone, UsualShareBeforeZone);
    }

    bool IsTeamMateInView(ActionPoint? actionPoint)
    {
        var forward = actionPoint is null ? Object.Forward : Vector3.Normalize(actionPoint.CameraLookAtPosition - Object.Position);
        return ZVCamera.Instance.IsThereAnyAttackAgent(Object.Position, forward, actionPoint);
    }

    void LimitReach(ActionPoint actionPoint, Agent shooter)
    {
        var from = actionPoint.Object.Position;
        var end = from + Vector3.Normalize(actionPoint.PlayerLookAt.Position - from) * actionPoint.MaxDistance;
        MaxShootZoneDistance = Vector3.Distance(shooter.Object.Position, end);
    }

    /// <summary>The ball follows the foot of whoever has it, or of the team-mate who is taking it.</summary>
    public void InitAnimationMode(Agent? ballOwner, bool disableCollider, float movementLerp)
    {
        if (IsDone) return;
        Debugger.Log(LogTag, "InitAnimationMode");
        Ball.OwnerAgent = ballOwner;
        BallTarget.Object.Position = Ball.Object.Position;
        TieBall(BallMovementMode.Animation, movementLerp);
        var holder = AIManager.Instance.AgentWithBall.OrNone()
            ?? (BallSwipe.TargetedObject.OrNone()?.GetOrNone<Agent>() is { IsControlling: true } receiver ? receiver : null);
        if (holder is not null) BallTarget.InitFollow(holder.Find("Player:Dummy"));
        if (disableCollider) Ball.BallCollider.IsEnabled = false;
    }

    public void InitAnimationMode(SceneObject target, bool disableCollider, float movementLerp, Agent? ballOwner)
    {
        Debugger.Log(LogTag, "InitAnimationMode");
        Ball.OwnerAgent = ballOwner;
        TieBall(BallMovementMode.Animation, movementLerp);
        BallTarget.InitFollow(target);
        if (disableCollider) Ball.BallCollider.IsEnabled = false;
    }

    /// <summary>The ball follows the goalkeeper's hand.</summary>
    public void InitGoalKeeperAnimationMode(SceneObject target)
    {
        Debugger.Log(LogTag, "InitGoalKeeperAnimationMode");
        Ball.BallCollider.IsTrigger = true;
        TieBall(BallMovementMode.GoalKeeper, 1);
        Ball.BallCollider.IsEnabled = false;
        BallTarget.InitFollow(target);
    }

    void TieBall(BallMovementMode mode, float movementLerp)
    {
        Ball.BallTrailRenderer.Seconds = Tuned.BALL_TRAIL_MIN_TIME;
        BallMovementLerp = movementLerp;
        Ball.MovementMode = mode;
    }

    public void StopAnimationMode()
    {
        if (Ball.MovementMode != BallMovementMode.Animation) return;
        Ball.MovementMode = BallMovementMode.Free;
        Ball.BallRigidbody.Velocity = Vector3.Zero;
    }

    /// <summary>The ball is drawn to a point.</summary>
    public void SetBallPosition(Vector3 pos, float movementLerp)
    {
        TieBall(BallMovementMode.Animation, movementLerp);
        PathEndPoint = Object.Position = pos;
        BallTarget.Object.Position = Ball.Object.Position;
        BallTarget.SetBallPosition(pos);
    }

    public void OnSaveBallState()
    {
        BallSavedPosition = Ball.Object.Position;
        BallControllerSavedRotation = Object.Rotation;
    }

    /// <summary>The ball itself goes back with the next preparation.</summary>
    public void OnRestoreBallState()
    {
        Ball.BallCollider.IsEnabled = true;
        Ball.BallTrailRenderer.IsEnabled = true;
        Ball.BallTrailRenderer.Seconds = Tuned.BALL_TRAIL_MAX_TIME;
        Object.Position = BallSavedPosition;
        // After a duel that is fought again, the next swipe is from wherever the footballer gets to.
        m_afterRewind = ReplayMNG.Instance.CurrentReplayMode == ReplayMNG.ReplayMode.NORMAL;
    }
}
