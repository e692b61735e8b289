namespace Game.Match.Ball;

/// <summary>Puts the ball where it belongs: loose on the grass, ready for a swipe, at a foot or in a hand.</summary>
public sealed partial class BallController
{
    const float ShortestGoalDistance = 0.5f;

    float m_minShootZoneDistance, m_maxShootZoneDistance, m_shootZoneAngle;
    float m_maxLowPassDistance, m_maxLowShootDistance;
    float m_ballMovementLerp = 1;
    bool m_allowShoot = true, m_allowPass = true, m_afterRewind;
    Agent? m_shootingAgent;

    public bool AllowShoot { get => m_allowShoot; set => m_allowShoot = value; }
    public bool AllowPass { get => m_allowPass; set => m_allowPass = value; }
    public float MaxLowPassDistance { get => m_maxLowPassDistance; set => m_maxLowPassDistance = value; }
    public float MaxLowShootDistance { get => m_maxLowShootDistance; set => m_maxLowShootDistance = value; }
    public float MinShootZoneDistance { get => m_minShootZoneDistance; set => m_minShootZoneDistance = value; }
    public float MaxShootZoneDistance { get => m_maxShootZoneDistance; set => m_maxShootZoneDistance = value; }
    public float ShootZoneAngle { get => m_shootZoneAngle; set => m_shootZoneAngle = value; }
    /// <summary>How strongly the ball is drawn to its target in each physics step, 0 to 1.</summary>
    public float BallMovementLerp { get => m_ballMovementLerp; set => m_ballMovementLerp = value; }
    public Agent? ShootingAgent => m_shootingAgent;

    // What a retry returns to
    public Vector3 BallSavedPosition { get; set; }
    public Quaternion BallControllerSavedRotation { get; set; } = Quaternion.Identity;

    /// <summary>Where the shooter aims from: the action point he stands at, or that of his first-time kick.</summary>
    public ActionPoint? ActionPointOfShooter => m_shootingAgent.OrNone() is { } shooter ? shooter.CurrentActionPoint.OrNone() ?? shooter.CurrentInterceptionKickData?.ActionPoint.OrNone() : null;

    /// <summary>Lays a loose ball down.</summary>
    public void SetBall(SceneObject t)
    {
        Ball.StopRoutines();
        Ball.BallCollider.IsEnabled = false;
        Reset();
        StopRoutines();
        Ball.BallRigidbody.Halt();
        foreach (var thing in new[] { Object, Ball.Object }) (thing.Position, thing.Rotation) = (t.Position, t.Rotation);
        PathEndPoint = PathStartPoint = t.Position;
        m_ballCurve?.Clear();
        Object.Position = BallTarget.Object.Position = Ball.Object.Position;
        Ball.ResetTrail();
        BallCurves.Init();
        m_ballMovementLerp = 1;
        AIManager.Instance.AgentWithBall = AIManager.Instance.LastAgentWithBall = null;
        if (SequenceMNG.InstanceOrNone?.StartAgent.OrNone()?.GetOrNone<Agent>() is { } first) first.LastExecutedActionPoint = null;
        setBall();
    }

    /// <summary>Lets the ball go and asks who runs for it.</summary>
    public void setBall()
    {
        Ball.MovementMode = BallMovementMode.Free;
        AIManager.Instance.CheckChasingAgents();
        Ball.BallCollider.IsEnabled = true;
    }

    /// <summary>Time stands still and the user may swipe. After a rewind the ball goes back to where it was when time stopped.</summary>
    public void InitBallLaunch(Agent? agent, Quaternion? rotation = null, bool development = false)
    {
        if (ReplayMNG.InstanceOrNone is { } replay) replay.Playing = false;
        Debugger.Log(LogTag, "InitBallLaunch...");
        Reset();
        Ball.ResetTrail();
        BallSwipe.Reset();
        BallCurves.Init();
        ResetBallAnimator();
        if (agent is null) Debugger.LogError(LogTag, "InitBallLaunch with null agent");
        else TakeShooter(agent);
        if (rotation is { } direction) Object.Rotation = direction;

        var fromRewind = m_afterRewind;
        if (fromRewind) ReturnToSavedPlace(agent);
        else Object.Position = BallTarget.Object.Position = Ball.Object.Position;

        ConfigureShootZone(fromRewind);
        AIManager.Instance.UpdateInteractionPlanes();
        AIManager.Instance.ClearChosenOne();
        m_ballMovementLerp = 1;
        SCEvents.Notify(SCEventTypes.BallReadyToLaunch);
    }

    void TakeShooter(Agent agent)
    {
        Debugger.Log(LogTag, $"...Agent->{agent.Object.Name}");
        agent.EnableInteractionPlane(false);
        m_shootingAgent = agent;
        Object.Rotation = agent.Object.Rotation;
        if (!agent.IsDefender) ZVCamera.Instance.InteractionMode(agent.Object);
        AIManager.Instance.AgentWithBall = agent;
    }

    void ReturnToSavedPlace(Agent? agent)
    {
        Debugger.Log(LogTag, "...from rewind");
        m_afterRewind = false;
        Object.Position = BallTarget.Object.Position = Ball.Object.Position = BallSavedPosition;
        if (agent is null) return;
        Object.Rotation = agent.CurrentActionPoint.OrNone() is { } actionPoint ? Turn.Towards(actionPoint.PlayerLookAt.Position - BallSavedPosition) : BallControllerSavedRotation;
        agent.CurrentActionPoint.OrNone()?.ApplyConfig();
    }

    /// <summary>Says where on the pitch the swipe may end.</summary>
    public void ConfigureShootZone(bool fromRewind)
    {
        if (m_shootingAgent.OrNone() is { IsDefender: true }) return;
        var actionPoint = ActionPointOfShooter;
        if (actionPoint is null) Debugger.LogError(LogTag, "ConfigureShootZone: No hay action point asignado para configurar la zona de disparo");

        if (!m_allowPass) ConfigureZoneForShot(actionPoint);
        else if (!m_allowShoot && !IsTeamMateInView(actionPoint))
        {
            // Nobody to pass to in sight: view and zone turn towards the nearest team-mate.
            if (!fromRewind) ZVCamera.Instance.CorrectYaw();
            ShowZone(actionPoint);
            ShootZone.Object.Rotation = Turn.Degrees(0, ZVCamera.Instance.CorrectedYaw / 2, 0) * ShootZone.Object.Rotation;
        }
        else
        {
            if (actionPoint is { ApplyMaxDistance: true } && m_shootingAgent.OrNone() is { } shooter) LimitReach(actionPoint, shooter);
            ShowZone(actionPoint);
        }
    }

    void ShowZone(ActionPoint? actionPoint) =>
        ShootZone.Init(Object, actionPoint, VuruduCore.ShowShootZone, m_allowPass, m_maxLowPassDistance, m_minShootZoneDistance, m_maxShootZoneDistance, m_shootZoneAngle);

    /// <summary>Only the goal counts: the zone begins two thirds of the way to it, and is the wider the nearer the goal is.</summary>
    void ConfigureZoneForShot(ActionPoint? actionPoint)
    {
        var distance = Vector3.Distance(Object.Position, AIManager.Instance.GoalCenterReference.Position);
        m_minShootZoneDistance = distance * ShareOfWayBeforeZone(distance);
        m_maxShootZoneDistance = Math.Max(1.5f * distance, 30);
        var angle = m_shootZoneAngle * KMath.Remap(Math.Clamp(distance, ShortestGoalDistance, 10), 1, 10, 2, 0.66f);
        ShootZone.Init(Object, actionPoint, !VuruduCore.IsTutorialMatch, false, 0, m_minShootZoneDistance, m_maxShootZoneDistance, angle);
    }

    static float ShareOfWayBeforeZone(float distance) =>
        distance <= ShortestGoalDistance ? 0.33f : KMath.Remap(distance, ShortestGoalDistance, Math.Min(distance, 30), 0.33f, 0.66f);

    bool IsTeamMateInView(ActionPoint? actionPoint)
    {
        var forward = actionPoint is null ? Object.Forward : Vector3.Normalize(actionPoint.CameraLookAtPosition - Object.Position);
        return ZVCamera.Instance.IsThereAnyAttackAgent(Object.Position, forward, actionPoint);
    }

    void LimitReach(ActionPoint actionPoint, Agent shooter)
    {
        var from = actionPoint.Object.Position;
        var end = from + Vector3.Normalize(actionPoint.PlayerLookAt.Position - from) * actionPoint.MaxDistance;
        m_maxShootZoneDistance = Vector3.Distance(shooter.Object.Position, end);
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
        m_ballMovementLerp = movementLerp;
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
        m_afterRewind = true;
    }
}
