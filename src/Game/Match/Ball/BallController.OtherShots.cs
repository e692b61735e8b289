/*
 * Takes a kick from a ready ball to a flying one in two ways. For the player's own kick,
 * InitBallLaunch_NoTimeFreeze draws the ball to its place, its Finish half opens the swipe after a
 * delay, and the finished swipe is classified, turned into a curve and launched once the foot has
 * had time to arrive. A sent shot skips the preparation and the wait and starts its flight within
 * the same call. Both need a ShootingAgent, and both settle m_lowShoot and m_ballCurve before
 * CalculateFinalPos, which reads them.
 */
namespace Game.Match.Ball;

/// <summary>Shots in plays that keep time running, and shots that come from the other device of an online match.
/// They differ from the usual decision in small things: which distances count as low, and what is rounded.</summary>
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

        var liesStill = agent.CurrentActionPoint.OrNone() is { IsSpecialShoot: true };
        var place = liesStill ? Ball.Object.Position : agent.Object.Position - SCValues.SHOOT_01_OFFSET;
        // One number does two jobs: the pull on the ball in each physics step and the delay before
        // the finish. For a special shot both are 0, so the ball is not drawn anywhere; otherwise
        // both are 0.33.
        var carry = liesStill ? 0 : CarryLerp;
        SetBallPosition(place, carry);
        CallAfter(carry, FinishInitBallLaunch_NoTimeFreeze);
        ShootingAgent = agent;
        // Aims from the place the ball is going to, since it may still be on its way there.
        Object.Rotation = AimOf(agent, place);
    }

    public void FinishInitBallLaunch_NoTimeFreeze()
    {
        // This acts only in Animation mode, where SetBallPosition left the ball, and also zeroes
        // its velocity. Setting Init first would skip that.
        StopAnimationMode();
        ConfigureShootZone(false);
        BallCurves.Init();
        BallSwipe.InitSwipe(true);
        // Undoes the 0 or 0.33 from the preparation, which would otherwise go on weakening the
        // pull on the ball.
        BallMovementLerp = 1;
        Ball.MovementMode = BallMovementMode.Init;
        SCEvents.Notify(SCEventTypes.BallReadyToLaunch);
    }

    /// <summary>The user aimed while time runs: the shooter kicks first, then the ball flies.</summary>
    public void OnTouchSwipeFinished_NoTimeFreeze(Vector3 TargetPos, SwipeMode swipeMode)
    {
        if (ShooterOrComplain() is not { } shooter) return;
        Ball.MovementMode = BallMovementMode.Init;
        m_ignorePathEndSetup = false;
        Debugger.Log(LogTag, $"SHOOT!!!!! {swipeMode}");
        ShowTrail();
        swipeMode = SwipeModeOverride ?? swipeMode;
        m_lowShoot = false;
        SwipeMode = swipeMode;
        PathStartPoint = Object.Position;

        // Must precede the curve, because it sets m_lowShoot and may move the target or change the
        // mode.
        var shot = ClassifyWhileTimeRuns(new(TargetPos, swipeMode));
        AimAt(shot.Target);
        m_ballCurve = BallCurves.CreateCurve(PathStartPoint, shot.Target, shot.Mode, shooter, m_lowShoot, IsFreeKick);
        ShootDistance = Vector3.Distance(PathStartPoint, PathEndPoint);
        CalculateFinalPos(PathEndPoint - PathStartPoint);

        var actionPoint = ActionPointOfShooter;
        actionPoint?.NotifyDesmarkingAgents();
        shooter.EnableIK(false);
        // Kick runs at once, as the argument is evaluated; only the launch waits for the seconds
        // it returns.
        Run(DelayedLaunchBall(Kick(shooter, actionPoint)));
        SCEvents.Notify(SCEventTypes.TrainingBallLaunch);
        BallSwipe.ShootEnabled = false;
        ZVCamera.Instance.FollowCharacterMode(shooter.Object, false, 0, false);
        PlayerSequenceInteractions++;
    }

    Shot ClassifyWhileTimeRuns(Shot shot)
    {
        m_lowShoot = IsLowByTarget(shot);
        if (m_lowShoot && shot.Mode != SwipeMode.Default) shot = AlongTheGrass(shot);
        // Measured after AlongTheGrass, so on the target as that left it.
        var isTooLong = shot.Mode == SwipeMode.Pass && Vector3.Distance(Object.Position, shot.Target) > Tuned.MAX_PASS_DISTANCE;
        return isTooLong ? Shortened(shot, Tuned.MAX_PASS_DISTANCE) : shot;
    }

    /// <summary>
    /// A pass or shot must be both low and near enough, limits included. Other modes ignore height
    /// and exclude the limit: with a MaxLowPassDistance of 20, a target exactly 20 away can be low
    /// for a pass but not for Default.
    /// </summary>
    bool IsLowByTarget(Shot shot)
    {
        var distance = Vector3.Distance(Object.Position, shot.Target);
        return shot.Mode switch
        {
            SwipeMode.Pass => shot.Target.Y <= Tuned.LOW_PASS_HEIGHT && distance <= MaxLowPassDistance,
            SwipeMode.Shoot => shot.Target.Y <= Tuned.LOW_SHOOT_HEIGHT && distance <= MaxLowShootDistance,
            _ => distance < MaxLowPassDistance,
        };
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
    public void OnTouchSwipeFinishedSimulated(
        Vector3 TargetPos, Vector3 pathStartPoint, SwipeMode swipeMode, float effectDirection, float maxEffectDistance)
    {
        const string tag = "BACKENDMNG";
        Debugger.Log(tag, $"OnTouchSwipeFinishedSimulated({TargetPos},{pathStartPoint},{swipeMode},{effectDirection},{maxEffectDistance})");
        var sent = new TouchSwipeParams(TargetPos, pathStartPoint, swipeMode, effectDirection, maxEffectDistance);
        // Checked before anything changes, so a dropped shot leaves the ball's state as it was.
        if (ShootingAgent.OrNone() is not { } shooter || !sent.MakesSense)
        {
            Debugger.LogError(tag, "The other device's shot makes no sense here and is dropped");
            return;
        }
        AIManager.Instance.ClearChosenOne();
        ShootZone.HideShootZone();
        // May change the mode through the ref, so the swipe and the shot take it afterwards.
        LeaveFoot(shooter, ref swipeMode);
        // The flight takes its time from the swipe, and there was none on this device.
        BallSwipe.Mode = swipeMode;
        PathStartPoint = pathStartPoint;
        ShootDistance = Vector3.Distance(TargetPos, pathStartPoint);
        var shot = new Shot(TargetPos, swipeMode);
        if (shooter.CurrentAgentShootMode == Agent.AgentShootMode.DEFAULT) shot = ClassifySent(shot);
        ApplySkills(shooter.Stats);

        // Rounded only now: classification and ShootDistance used the target as sent, while the
        // curve and the resting place use the rounded one.
        shot.Target = KMath.RoundVector3(shot.Target, 1);
        AimAt(shot.Target);
        m_ballCurve = BallCurves.CreateCurveWithEffectAndMaxEffectDistance(
            pathStartPoint, shot.Target, shot.Mode, shooter, m_lowShoot, IsFreeKick, effectDirection, maxEffectDistance);
        LogFlight(shot);
        CalculateFinalPos(shot.Target - pathStartPoint);
        m_useShootCamera = shot.Mode == SwipeMode.Shoot;
        if (m_useShootCamera) CheckGoalShoot(shot.Target);
        StartFlight(isBad: false);
        OnBallLaunchedCallback.Raise(shot.Mode);
        SCEvents.Notify(SCEventTypes.BallLaunched);
        ReleaseShootingLeg();
    }

    Shot ClassifySent(Shot shot)
    {
        m_lowShoot = IsLowByTarget(shot);
        var isTooLong = shot.Mode == SwipeMode.Pass && Vector3.Distance(Object.Position, shot.Target) > PassReach;
        // Unlike a local pass, one that is too long keeps its target and loses its Pass mode.
        // m_lowShoot keeps the answer found under the pass rule.
        return isTooLong ? shot with { Mode = SwipeMode.Default } : shot;
    }
}
