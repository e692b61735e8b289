namespace Game.Match.Ball;

/// <summary>Shots in plays that keep time running, and shots that come from the other device of an online match.
/// They differ from the usual decision in small things (which distances count as low, what is rounded): both devices depend on these.</summary>
public sealed partial class BallController
{
    const float KickDelay = 0.33f, CarryLerp = 0.33f;

    /// <summary>The ball comes to the running shooter's foot; then he may swipe.</summary>
    public void InitBallLaunch_NoTimeFreeze(Agent agent, Quaternion? rotation = null)
    {
        BallCurves.Init();
        Reset();
        Object.Rotation = agent.Object.Rotation;
        ZVCamera.Instance.InteractionMode(agent.Object);
        if (rotation is { } direction) Object.Rotation = direction;
        Ball.ResetTrail();

        var actionPoint = agent.CurrentActionPoint.OrNone();
        var (place, carry) = actionPoint is { IsSpecialShoot: true } ? (Ball.Object.Position, 0) : (agent.Object.Position - SCValues.SHOOT_01_OFFSET, CarryLerp);
        if (carry == 0) Object.Position = BallTarget.Object.Position = place;
        SetBallPosition(place, carry);
        CallAfter(carry, FinishInitBallLaunch_NoTimeFreeze);
        m_shootingAgent = agent;
        Object.Rotation = actionPoint is null ? BallControllerSavedRotation : Turn.Towards(actionPoint.PlayerLookAt.Position - place);
    }

    public void FinishInitBallLaunch_NoTimeFreeze()
    {
        StopAnimationMode();
        ConfigureShootZone(false);
        BallCurves.Init();
        BallSwipe.InitSwipe(true);
        m_ballMovementLerp = 1;
        Ball.MovementMode = BallMovementMode.Init;
        SCEvents.Notify(SCEventTypes.BallReadyToLaunch);
    }

    /// <summary>The user aimed while time runs: the shooter kicks first, then the ball flies.</summary>
    public void OnTouchSwipeFinished_NoTimeFreeze(Vector3 TargetPos, SwipeMode swipeMode)
    {
        if (m_shootingAgent.OrNone() is not { } shooter)
        {
            Debugger.LogWarning(LogTag, "OnTouchSwipeFinished m_shootingAgent es nulo!");
            return;
        }
        Ball.MovementMode = BallMovementMode.Init;
        m_ignorePathEndSetup = false;
        Debugger.Log(LogTag, $"SHOOT!!!!! {swipeMode}");
        ShowTrail();
        swipeMode = SwipeModeOverride ?? swipeMode;
        m_lowShoot = false;
        SwipeMode = swipeMode;
        PathStartPoint = Object.Position;

        var target = TargetPos;
        ClassifyWhileTimeRuns(ref target, ref swipeMode);
        PathEndPoint = PathTargetPoint = target;
        m_firstBouncePosition = target;
        m_ballCurve = BallCurves.CreateCurve(PathStartPoint, target, swipeMode, shooter, m_lowShoot, IsFreeKick);
        ShootDistance = Vector3.Distance(PathStartPoint, PathEndPoint);
        CalculateFinalPos(PathEndPoint - PathStartPoint);

        var actionPoint = ActionPointOfShooter;
        actionPoint?.NotifyDesmarkingAgents();
        shooter.EnableIK(false);
        Run(DelayedLaunchBall(Kick(shooter, actionPoint)));
        SCEvents.Notify(SCEventTypes.TrainingBallLaunch);
        BallSwipe.ShootEnabled = false;
        ZVCamera.Instance.FollowCharacterMode(shooter.Object, false, 0, false);
        m_playerSequenceInteractions++;
    }

    void ClassifyWhileTimeRuns(ref Vector3 target, ref SwipeMode swipeMode)
    {
        var distance = Vector3.Distance(Object.Position, target);
        m_lowShoot = swipeMode switch
        {
            SwipeMode.Default => distance < m_maxLowPassDistance,
            SwipeMode.Pass => target.Y <= Tuned.LOW_PASS_HEIGHT && distance <= m_maxLowPassDistance,
            SwipeMode.Shoot => target.Y <= Tuned.LOW_SHOOT_HEIGHT && distance <= m_maxLowShootDistance,
            _ => false,
        };
        if (m_lowShoot && swipeMode != SwipeMode.Default)
        {
            target.Y = LowBallHeight;
            PathStartPoint = PathStartPoint with { Y = LowBallHeight };
        }
        if (swipeMode != SwipeMode.Pass || Vector3.Distance(Object.Position, target) <= Tuned.MAX_PASS_DISTANCE) return;
        target = Along(target, Tuned.MAX_PASS_DISTANCE) with { Y = 0 };
        swipeMode = SwipeMode.Default;
    }

    /// <summary>Starts the kick and answers the real seconds until the foot meets the ball.</summary>
    static float Kick(Agent shooter, ActionPoint? actionPoint)
    {
        if (actionPoint is { ShootType: ActionPoint.ShotType.TRAINING_SPECIAL })
        {
            shooter.Run(shooter.SpecialShoot(0));
            return SCValues.TRAINING_SPECIAL_EVENT_TIME;
        }
        shooter.Shoot();
        return KickDelay;
    }

    /// <summary>The opponent's shot, from the nine numbers that his device sent. His device has made all adjustments.</summary>
    public void OnTouchSwipeFinishedSimulated(Vector3 TargetPos, Vector3 pathStartPoint, SwipeMode swipeMode, float effectDirection, float maxEffectDistance)
    {
        const string tag = "BACKENDMNG";
        Debugger.Log(tag, $"OnTouchSwipeFinishedSimulated({TargetPos},{pathStartPoint},{swipeMode},{effectDirection},{maxEffectDistance})");
        if (m_shootingAgent.OrNone() is not { } shooter || !Enum.IsDefined(swipeMode) || !IsFinite(TargetPos) || !IsFinite(pathStartPoint) || !float.IsFinite(effectDirection) || !float.IsFinite(maxEffectDistance))
        {
            Debugger.LogError(tag, "The other device's shot makes no sense here and is dropped");
            return;
        }
        AIManager.Instance.ClearChosenOne();
        LeaveFoot(shooter, ref swipeMode);
        PathStartPoint = pathStartPoint;
        ShootDistance = Vector3.Distance(TargetPos, pathStartPoint);
        if (shooter.CurrentAgentShootMode == Agent.AgentShootMode.DEFAULT) ClassifySent(TargetPos, ref swipeMode);
        ApplySkills(shooter.Stats);

        var target = KMath.RoundVector3(TargetPos, 1);
        PathEndPoint = PathTargetPoint = target;
        m_firstBouncePosition = target;
        m_ballCurve = BallCurves.CreateCurveWithEffectAndMaxEffectDistance(pathStartPoint, target, swipeMode, shooter, m_lowShoot, IsFreeKick, effectDirection, maxEffectDistance);
        LogFlight(target, swipeMode);
        CalculateFinalPos(target - pathStartPoint);
        m_useShootCamera = swipeMode == SwipeMode.Shoot;
        Run(FollowCameraConfigureNormal(false));
        ReplayMNG.InstanceOrNone?.StartRecordingAll();
        TimeScaleHelper.Instance.TimeOn();
        StartPathMode(false);
        OnBallLaunchedCallback.Raise(swipeMode);
        SCEvents.Notify(SCEventTypes.BallLaunched);
        ReleaseShootingLeg();
    }

    static bool IsFinite(Vector3 point) => float.IsFinite(point.X) && float.IsFinite(point.Y) && float.IsFinite(point.Z);

    void ClassifySent(Vector3 target, ref SwipeMode swipeMode)
    {
        var distance = Vector3.Distance(Object.Position, target);
        m_lowShoot = swipeMode switch
        {
            SwipeMode.Default => distance < m_maxLowPassDistance,
            SwipeMode.Pass => target.Y <= Tuned.LOW_PASS_HEIGHT && distance <= m_maxLowPassDistance,
            _ => target.Y <= Tuned.LOW_SHOOT_HEIGHT && distance <= m_maxLowShootDistance,
        };
        if (swipeMode == SwipeMode.Pass && distance > Tuned.MAX_PASS_DISTANCE * (m_lowShoot ? LowReachFactor : 1)) swipeMode = SwipeMode.Default;
    }
}
