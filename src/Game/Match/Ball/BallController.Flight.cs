namespace Game.Match.Ball;

/// <summary>What happens to a ball on its way, and how the play ends on its side.</summary>
public sealed partial class BallController
{
    /// <summary>Radii in the ball's own scale. A small one at first: neither boot nor grass is in its way.</summary>
    const float LaunchRadius = 0.1f, NormalRadius = 0.5f;
    const float SmallBallSeconds = 0.2f;
    const float FineShotPace = 0.25f, FramedShotPace = 0.75f, SlowingSeconds = 0.1f;
    const float PathEndRecoverySeconds = 0.2f, ContactRecoverySeconds = 0.66f;
    const float FallAtPathEnd = -4.5f;
    const float RecordingSecondsAfterGoal = 2, FailDelayAfterOut = 0.66f;
    const float GoalkeeperMinigameSlowdown = 1.5f;

    BezierPath? m_ballCurve;
    float m_pathStartTime;
    bool m_lowShoot, m_useShootCamera, m_ignorePathEndSetup;

    /// <summary>Tells those who must react to every launch which mode it has.</summary>
    public Signal<SwipeMode> OnBallLaunchedCallback = new();

    public Vector3 PathStartPoint { get; set; }
    /// <summary>Where the curve ends: at the target, or on the grass beyond it.</summary>
    public Vector3 PathEndPoint { get; set; }
    public Vector3 PathTargetPoint { get; set; }

    public bool IsLowShoot => m_lowShoot;
    public float PathLength => m_ballCurve?.Length ?? 0;
    public float PathDuration => BallTarget.PathDuration;
    public float ElapsedTimeFromStart => Clock.Game - m_pathStartTime;
    public float TimeToPathEnd => Math.Max(PathDuration - ElapsedTimeFromStart, 0);

    public void StartPathMode(bool isDefender)
    {
        Debugger.Log(LogTag, $"Start path mode: isDefender: {isDefender}");
        Ball.MovementMode = BallMovementMode.Path;
        BallTarget.InitPath(m_ballCurve!);
        Ball.BallCollider.Radius = LaunchRadius;
        Ball.OwnerAgent = null;
        m_pathStartTime = Clock.Game;
        if (!isDefender && SwipeMode != SwipeMode.Shoot && VuruduCore.UseTimeStop) AIManager.Instance.CheckChasingAgents();
        CallAfter(SmallBallSeconds, RestoreCollider);
    }

    public void RestoreCollider() => Ball.BallCollider.Radius = NormalRadius;

    /// <summary>Starts the prepared flight.</summary>
    public void LaunchBall()
    {
        StartPathMode(false);
        ShootingAgent.OrNone()?.CurrentActionPoint.OrNone()?.NotifyDesmarkingAgents();
        OnBallLaunchedCallback.Raise(SwipeMode);
        SCEvents.Notify(SCEventTypes.BallLaunched);
    }

    public void LaunchBall(float delay) => Run(DelayedLaunchBall(delay));

    public IEnumerator<Wait> DelayedLaunchBall(float delay)
    {
        yield return Engine.Wait.RealSeconds(delay);
        LaunchBall();
    }

    /// <summary>A flight without a swipe: automatic shots, first-time kicks, a defender's clearance.</summary>
    public void LaunchBall(Vector3 targetPos, SwipeMode swipeMode, bool low, bool isDefender, bool switchontime, bool fromButton)
    {
        AIManager.Instance.ClearChosenOne();
        targetPos = KMath.RoundVector3(targetPos, 1);
        var from = CurrentBallPosition();
        m_lowShoot = low;
        SkillPower_SpeedScalar = 1;
        m_ballCurve = ShootingAgent.OrNone()?.CurrentActionPoint.OrNone() is { } actionPoint
            ? PlanAuthoredKick(actionPoint, targetPos, swipeMode)
            : BallCurves.CreateCurve(from, targetPos, swipeMode, null, low, false);
        Object.Position = PathStartPoint = from;
        PathTargetPoint = targetPos;
        ShootDistance = Vector3.Distance(targetPos, from);
        CalculateFinalPos(targetPos - from);
        ReplayMNG.Instance.StartRecordingAll();
        if (switchontime) TimeScaleHelper.Instance.TimeOn();
        if (fromButton)
        {
            ReleaseShootingLeg();
            ShootingAgent.OrNone()?.EnableInteractionPlane(true);
            ShootingAgent.OrNone()?.SetAgentWithoutBall();
            Run(FollowCameraConfigureNormal(false));
        }
        SwipeMode = swipeMode;
        StartPathMode(isDefender);
        SCEvents.Notify(SCEventTypes.BallLaunched);
    }

    /// <summary>Bend and kind come from the action point, the pace from the shooter.</summary>
    BezierPath PlanAuthoredKick(ActionPoint actionPoint, Vector3 target, SwipeMode swipeMode)
    {
        BallSwipe.Mode = actionPoint.AllowShoot ? SwipeMode.Shoot : SwipeMode.Default;
        SkillPower_SpeedScalar = ApplyPlayerShootSkill(ShootingAgent!.Stats.Shoot);
        if (actionPoint.GetOrNone<MinigameController>() is { Minigame: MinigameController.MinigameType.Goalkeeper })
            SkillPower_SpeedScalar *= GoalkeeperMinigameSlowdown;
        var isFreeKick = actionPoint.ShootType == ActionPoint.ShotType.FREEKICK;
        return BallCurves.CreateCurveWithEffectAndMaxEffectDistance(CurrentBallPosition(), target, swipeMode, null, m_lowShoot, isFreeKick,
            actionPoint.AutoPlayEffectDirection, actionPoint.AutoPlayEffectMaxDist);
    }

    /// <summary>The same as for a swipe, but nobody is asked for one.</summary>
    public void AutoplayInitBallLaunch(Agent? agent, Quaternion? rotation = null, bool development = false)
    {
        ReplayMNG.Instance.Playing = false;
        Debugger.Log(LogTag, "AutoplayInitBallLaunch...");
        m_ignorePathEndSetup = false;
        Reset();
        Ball.ResetTrail();
        BallCurves.Init();
        if (agent is not null) TakeShooter(agent);
        if (rotation is { } direction) Object.Rotation = direction;
        AIManager.Instance.ClearChosenOne();
        BallMovementLerp = 1;
        SCEvents.Notify(SCEventTypes.BallReadyToLaunch);
    }

    /// <summary>Half of the way lies behind the ball: time slows down for a fine shot, and a little for any other at goal.</summary>
    public void OnPathHalf(bool replay)
    {
        // A shot that the wall has stopped meanwhile would stay slow to the end of the play.
        if (VuruduCore.SkipSlowmo || replay || Ball.MovementMode != BallMovementMode.Path) return;
        if (m_goalShoot != GoalShootType.NONE) TimeScaleHelper.Instance.Slomo(FineShotPace, SlowingSeconds);
        else if (m_useShootCamera) TimeScaleHelper.Instance.Slomo(FramedShotPace, SlowingSeconds);
    }

    public void OnPathFinishing()
    {
        if (m_goalShoot != GoalShootType.NONE) TimeScaleHelper.Instance.Slomo(FineShotPace, SlowingSeconds);
    }

    /// <summary>The curve ends here. A pass goes on down to the grass or along it, a shot keeps its speed.</summary>
    public void OnPathFinished()
    {
        Debugger.Log(LogTag, $"Path mode finished. ignorePathEndSetup? {m_ignorePathEndSetup}");
        var speed = Ball.velocity;
        if (BallSwipe.Mode != SwipeMode.Shoot && !m_lowShoot)
        {
            Ball.BallRigidbody.Velocity = speed with { Y = FallAtPathEnd };
            Ball.SetLastBounceVelAndPosition(speed with { Y = -FallAtPathEnd }, PathEndPoint);
            Debugger.Log(LogTag, $"BallVelocity at PathEnd :{Ball.BallRigidbody.Velocity}");
        }
        if (m_lowShoot) Ball.BallRigidbody.Velocity = speed with { Y = 0 };
        if (m_ignorePathEndSetup) return;
        if (!IsDone) Ball.Free();
        if (!IsDone && BallSwipe.Mode != SwipeMode.Shoot) Ball.Get<RunOut>().Begin();
        EndSlowMotion(PathEndRecoverySeconds);
    }

    static void EndSlowMotion(float realSeconds) => TimeScaleHelper.Instance.Slomo(TimeScaleHelper.Instance.TimeOnScale, realSeconds);

    /// <summary>A first-time kick comes at or before the path's end: the ball must not be let go there.</summary>
    public void IgnoreNextPathEndSetup() => m_ignorePathEndSetup = true;
    public void RestoreIgnorePathEndFlag() => m_ignorePathEndSetup = false;

    public void OnCollision(Collider who, Contact collision)
    {
        var tag = collision.Other.Object.Tag;
        if (tag is not (TAGS.TAG_GROUND or TAGS.TAG_NET_COL))
        {
            if (m_useShootCamera) EndSlowMotion(ContactRecoverySeconds);
            LastCollisionPosition = CurrentBallPosition();
            BallTarget.ResetPath();
        }
        SCEvents.Notify(SCEventTypes.BallCollided);
        if (EventOfContact(tag) is { } contact) SCEvents.Notify(contact);
    }

    static SCEventTypes? EventOfContact(string tag) => tag switch
    {
        TAGS.TAG_NET_COL => SCEventTypes.BallCollidedNet,
        TAGS.TAG_GROUND => SCEventTypes.BallCollidedGround,
        TAGS.TAG_POST_COL => SCEventTypes.BallCollidedPost,
        TAGS.TAG_GOALKEEPER => SCEventTypes.BallCollidedGoalkeeper,
        TAGS.TAG_TRAINING_WALL => SCEventTypes.BallCollidedTrainingWall,
        TAGS.TAG_BARRIER => SCEventTypes.BallCollidedTrainingBarrier,
        _ => null,
    };

    /// <summary>A tackle hits the ball away.</summary>
    public void AddImpulse(Vector3 impulse)
    {
        Ball.MovementMode = BallMovementMode.Free;
        Ball.BallRigidbody.Push(impulse);
    }

    /// <summary>Goal. Only the first outcome of a play counts.</summary>
    public void OnGoal()
    {
        if (m_dontSendEvents) return;
        m_dontSendEvents = true;
        Run(DelayedStopRecording(RecordingSecondsAfterGoal));
        WriteGoal(SequenceMNG.Instance);
        SCEvents.Notify(SCEventTypes.BallGoal);
    }

    void WriteGoal(SequenceMNG play)
    {
        ref var result = ref play.SequenceResultData;
        var scorer = AIManager.Instance.LastAgentWithBall.OrNone();
        var player = play.PlayerAgent.OrNone()?.GetOrNone<Agent>();
        result.playerGoal = true;
        if (scorer is not null && player is not null)
        {
            if (scorer == player) result.heroGoal = true;
            if (scorer.WhoPassedMe == player) result.heroAssist = true;
        }
        result.topCorner = CornerDetection.TopCorner;
        result.bottomCorner = CornerDetection.BottomCorner;
        result.offTheWoodwork = m_woodwork;
        result.goalDistance = Vector3.Distance(AIManager.Instance.GoalCenterReference.Position, PathStartPoint with { Y = 0 });
        var shotType = scorer?.LastExecutedActionPoint.OrNone()?.ShootType;
        result.freekickGoal = shotType == ActionPoint.ShotType.FREEKICK;
        result.penaltyGoal = shotType == ActionPoint.ShotType.PENALTY;
    }

    IEnumerator<Wait> DelayedStopRecording(float time)
    {
        yield return Engine.Wait.GameSeconds(time);
        ReplayMNG.Instance.StopRecordingAll();
    }

    public void OnOut()
    {
        if (m_dontSendEvents || BallCatchedByDefender || SequenceMNG.Instance.FailInProgress) return;
        m_dontSendEvents = true;
        SCEvents.Notify(SCEventTypes.BallOut);
        ReplayMNG.Instance.StopRecordingAll();
        SequenceMNG.Instance.SequenceFail(FailDelayAfterOut);
    }

    IEnumerator<Wait> FollowCameraConfigureNormal(bool badShoot)
    {
        yield return Engine.Wait.EndOfFrame;
        ZVCamera.Instance.FollowBallMode(m_useShootCamera, m_goalShoot != GoalShootType.NONE, badShoot);
    }

    IEnumerator<Wait> FollowCameraConfigureNoTimeFreeze()
    {
        yield return Engine.Wait.EndOfFrame;
        ZVCamera.Instance.FollowBallMode(false, false, true);
    }
}
