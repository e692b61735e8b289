namespace Game.Match.Ball;

/// <summary>From a finished swipe to a flight, while time stands still.</summary>
public sealed partial class BallController
{
    /// <summary>Low balls aim this far above a resting ball's middle.</summary>
    const float LowBallRise = 0.1f;
    /// <summary>A ball that starts higher, as for a volley, never rolls.</summary>
    const float HighestLowStart = 0.33f;
    const float LowReachFactor = 0.6f, CrossingFactor = 1.25f, LongestCrossing = 35;
    const float BadShotSlowdown = 1.2f, BadShotReachFactor = 0.85f;
    /// <summary>In front of this line a bad shot misses the goal; behind it, it is a kick into the blue.</summary>
    const float BadShotLine = -5;
    /// <summary>Real seconds for which the camera ignores the finger after a refused swipe.</summary>
    const float RefusalSeconds = 0.25f;

    /// <summary>A kick while it is being decided. A bad one was aimed at goal where shooting is not allowed.</summary>
    record struct Shot(Vector3 Target, SwipeMode Mode, bool IsBad = false);

    bool m_swipeEnabled = true;
    GoalShootType m_goalShoot;
    Vector3? m_firstBouncePosition;

    public SwipeMode SwipeMode { get; set; }
    /// <summary>Replaces the mode of every swipe.</summary>
    public SwipeMode? SwipeModeOverride { get; set; }
    /// <summary>Where the shot goes whatever the swipe says.</summary>
    public Vector3? ForceSwipeTarget { get; set; }
    public float ShootDistance { get; set; }
    /// <summary>A swipe was broken off without a word: the camera ignores that finger.</summary>
    public bool WasLastSwipeCancelled { get; set; }
    public GoalShootType GoalShoot => m_goalShoot;

    float LowBallHeight => BallPositionOffset.Y + LowBallRise;
    static bool IsFreeKick => SequenceMNG.Instance.SequenceType == SCTypes.SequenceType.FreeKick;
    static SCSequenceDifficulty Difficulty => SequenceMNG.Instance.SequenceDifficultyMode;

    /// <summary>The user aimed: works out what the ball really does, and kicks it.</summary>
    public void OnTouchSwipeFinished(
        Vector3 TargetPos, SwipeMode swipeMode, bool calculateEffect, float effectDirection, float maxEffectDistance)
    {
        AllowPass = true;
        if (!m_swipeEnabled || ShooterOrComplain() is not { } shooter) return;
        if (!shooter.IsDefender && !SequenceMNG.Instance.Autoplay) ApplySkills(shooter.Stats);
        var actionPoint = ActionPointOfShooter;
        if (actionPoint is null) Debugger.LogWarning(LogTag, "OnTouchSwipeFinished agente sin action point!");

        LeaveFoot(shooter, ref swipeMode);
        PathStartPoint = Object.Position;
        var swiped = TargetPos - PathStartPoint;
        ShootDistance = swiped.Length();
        var shot = Decide(new(TargetPos, swipeMode), shooter, actionPoint);

        AimAt(shot.Target);
        m_ballCurve = calculateEffect && !shot.IsBad && ForceSwipeTarget is null
            ? BallCurves.CreateCurve(PathStartPoint, shot.Target, shot.Mode, shooter, m_lowShoot, IsFreeKick)
            : CurveWithoutFinger(shot, actionPoint, effectDirection, maxEffectDistance);
        LogFlight(shot);
        m_useShootCamera = shot is { Mode: SwipeMode.Shoot, IsBad: false };
        if (m_useShootCamera) CheckGoalShoot(shot.Target);
        CalculateFinalPos(swiped);

        AIManager.Instance.EnemyGoalkeeper.OrNone()?.ConfigureDifficulty(
            Difficulty, actionPoint, VuruduCore.CurrentSequenceConfig.EnemyTeamPower, shooter.Stats.Shoot, m_goalShoot);
        StartFlight(shot.IsBad);
        Relay(shot);
        Announce(shot.Mode);
        if (shot.Mode != SwipeMode.Shoot) actionPoint?.CheckDifficultyAreas(PathEndPoint);
    }

    Agent? ShooterOrComplain()
    {
        if (!ShootingAgent.Exists()) Debugger.LogWarning(LogTag, "OnTouchSwipeFinished m_shootingAgent es nulo!");
        return ShootingAgent.OrNone();
    }

    /// <summary>Where the ball really goes, and whether it stays low.</summary>
    Shot Decide(Shot aimed, Agent shooter, ActionPoint? actionPoint)
    {
        var shot = aimed;
        if (shooter.CurrentAgentShootMode == Agent.AgentShootMode.DEFAULT)
        {
            shot = shot.Mode == SwipeMode.Shoot ? ClassifyShot(shot) : ClassifyPass(shot);
            shot.IsBad = shot.Mode == SwipeMode.Shoot && actionPoint is { AllowShoot: false };
        }
        if (actionPoint is { ShootType: ActionPoint.ShotType.CROSSING_PASS }) shot.Target = Cross(shot, aimed.Target);
        shot.Target = ForceSwipeTarget ?? shot.Target;
        if (shot.IsBad) shot.Target = Spoil(shot.Target);
        if (shot.IsBad || Difficulty == SCSequenceDifficulty.IMPOSSIBLE) SkillPower_SpeedScalar *= BadShotSlowdown;
        if (Object.Position.Y > HighestLowStart) m_lowShoot = false;
        return shot with { Target = KMath.RoundVector3(shot.Target, 1) };
    }

    void AimAt(Vector3 target)
    {
        PathEndPoint = PathTargetPoint = target;
        m_firstBouncePosition = target;
    }

    /// <summary>The bend is the one that the play's author drew.</summary>
    BezierPath CurveWithoutFinger(Shot shot, ActionPoint? actionPoint, float effectDirection, float maxEffectDistance) =>
        BallCurves.CreateCurveWithEffectAndMaxEffectDistance(PathStartPoint, shot.Target, shot.Mode, ShootingAgent, m_lowShoot, IsFreeKick,
            actionPoint?.AutoPlayEffectDirection ?? effectDirection, actionPoint?.AutoPlayEffectMaxDist ?? maxEffectDistance);

    void StartFlight(bool isBad)
    {
        Run(FollowCameraConfigureNormal(isBad));
        ReplayMNG.Instance.StartRecordingAll();
        TimeScaleHelper.Instance.TimeOn();
        StartPathMode(false);
    }

    /// <summary>In an online match the other device shows the same shot.</summary>
    void Relay(Shot shot)
    {
        if (SaveTouchSwipeParams)
            SavedTouchSwipeParams = new(shot.Target, PathStartPoint, shot.Mode, BallCurves.EffectDirection, BallCurves.MaxEffectDistance);
        if (!OnlineMatchMNGv2.OnLineMatchInProgress || !OnlineMatchMNGv2.ImPlaying) return;
        OnlineMatchMNGv2.InstanceOrNone?.SetShootParams(
            shot.Target, PathStartPoint, shot.Mode, BallCurves.EffectDirection, BallCurves.MaxEffectDistance);
    }

    void Announce(SwipeMode mode)
    {
        SCEvents.Notify(SCEventTypes.BallLaunched);
        if (VuruduCore.IsTraining) SCEvents.Notify(SCEventTypes.TrainingBallLaunch);
        OnBallLaunchedCallback.Raise(mode);
        ReleaseShootingLeg();
        BallSwipe.ShootEnabled = false;
        PlayerSequenceInteractions++;
    }

    /// <summary>The ball is nobody's now. The flight keeps the mode of this moment, whatever becomes of the swipe's.</summary>
    void LeaveFoot(Agent shooter, ref SwipeMode swipeMode)
    {
        Debugger.Log(LogTag, $"OnTouchSwipeFinished Creating curve {swipeMode}");
        m_ignorePathEndSetup = m_lowShoot = false;
        shooter.EnableInteractionPlane(true);
        shooter.SetAgentWithoutBall();
        ShowTrail();
        swipeMode = SwipeModeOverride ?? swipeMode;
        SwipeMode = swipeMode;
    }

    void ShowTrail()
    {
        Ball.BallTrailRenderer.Seconds = Tuned.BALL_TRAIL_MAX_TIME;
        Ball.BallTrailRenderer.IsEnabled = true;
    }

    Shot ClassifyShot(Shot shot)
    {
        m_lowShoot = shot.Target.Y <= Tuned.LOW_SHOOT_HEIGHT && ShootDistance <= MaxLowShootDistance;
        return m_lowShoot ? AlongTheGrass(shot) : shot;
    }

    Shot AlongTheGrass(Shot shot)
    {
        PathStartPoint = PathStartPoint with { Y = LowBallHeight };
        return shot with { Target = shot.Target with { Y = LowBallHeight } };
    }

    /// <summary>A short ball stays low. One that is too long for a pass is shortened, and meant for nobody.</summary>
    Shot ClassifyPass(Shot shot)
    {
        m_lowShoot = ShootDistance <= MaxLowPassDistance;
        if (m_lowShoot && shot.Mode == SwipeMode.Pass) shot.Target = shot.Target with { Y = LowBallHeight };
        return ShootDistance <= PassReach ? shot : Shortened(shot, PassReach);
    }

    float PassReach => Tuned.MAX_PASS_DISTANCE * (m_lowShoot ? LowReachFactor : 1);
    Shot Shortened(Shot shot, float reach) => new(Along(shot.Target, reach) with { Y = 0 }, SwipeMode.Default);

    /// <summary>The point at a distance from the ball on the way to a target.</summary>
    Vector3 Along(Vector3 target, float distance) => Object.Position + Vector3.Normalize(target - Object.Position) * distance;

    /// <summary>A cross to the grass flies on beyond the finger, so that it passes there at head height.</summary>
    Vector3 Cross(Shot shot, Vector3 swiped)
    {
        var length = Math.Min(CrossingFactor * ShootDistance, LongestCrossing);
        var target = shot.Mode == SwipeMode.Default ? Along(swiped, length) : shot.Target;
        return target with { Y = Math.Max(target.Y, 0) };
    }

    /// <summary>Shooting was not allowed from here: the ball goes past the goal.</summary>
    Vector3 Spoil(Vector3 target)
    {
        if (PathStartPoint.Z <= BadShotLine) return Along(target, BadShotReachFactor * Tuned.MAX_PASS_DISTANCE);
        var markers = AIManager.Instance.EnemyGoalkeeper.OrNone()?.BadShoots ?? [];
        if (KMath.GetClosestTo2D(target, markers) is not { } marker) return target;
        var missed = marker.Position;
        missed.Y += Dice.Between(-0.1f, 0.5f);
        if (marker.Name.Contains("Left")) missed.X += Dice.Between(-0.33f, 0.1f);
        if (marker.Name.Contains("Right")) missed.X += Dice.Between(-0.1f, 0.33f);
        return missed;
    }

    void LogFlight(Shot shot) => Debugger.Log(LogTag,
        $"PathStartPoint: {PathStartPoint} TargetPos: {shot.Target} swipeMode:{shot.Mode} m_shootingAgent: {ShootingAgent}"
        + $" m_lowShoot: {m_lowShoot} freekick: {IsFreeKick}");

    static void ReleaseShootingLeg() => AIManager.Instance.LastAgentWithBall.OrNone()?.GetOrNone<AgentIK>()?.DisableShootIK();

    /// <summary>How fine a shot is: into a top corner, near a post, or neither.</summary>
    public void CheckGoalShoot(Vector3 pos)
    {
        if (topCornerShoots.Exists(volume => volume.Bounds.Contains(pos))) m_goalShoot = GoalShootType.TOP_CORNER_SHOT;
        else if (specialShoots.Exists(volume => volume.Bounds.Contains(pos))) m_goalShoot = GoalShootType.ACCURATE_SHOT;
    }

    public void OnTouchSwipeCancelled(bool showFeedback)
    {
        WasLastSwipeCancelled = !showFeedback;
        Debugger.Log(LogTag, "Swipe Cancelled");
        BallSwipe.Reset();
    }

    /// <summary>After a refused swipe the camera may soon be turned again.</summary>
    public IEnumerator<Wait> Wait()
    {
        yield return Engine.Wait.RealSeconds(RefusalSeconds);
        WasLastSwipeCancelled = false;
    }

    /// <summary>In an online match only the device of the player whose turn it is may kick.</summary>
    public void EnableSwipeFinish() => m_swipeEnabled = true;
    public void DisableSwipeFinish() => m_swipeEnabled = false;
}
