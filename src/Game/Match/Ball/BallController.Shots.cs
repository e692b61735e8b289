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
    const float LeastEffectSkill = 0.8f, MostEffectSkill = 2.5f;
    /// <summary>Real seconds for which the camera ignores the finger after a refused swipe.</summary>
    const float RefusalSeconds = 0.25f;

    bool m_swipeEnabled = true;
    GoalShootType m_goalShoot;
    AgentStats? m_shootingAgentStats;
    Vector3? m_firstBouncePosition;

    public SwipeMode SwipeMode { get; set; }
    /// <summary>Replaces the mode of every swipe.</summary>
    public SwipeMode? SwipeModeOverride { get; set; }
    /// <summary>Where the shot goes whatever the swipe says.</summary>
    public Vector3? ForceSwipeTarget { get; set; }
    public float ShootDistance { get; set; }
    /// <summary>Factor on the time of a shot's flight: a good shooter has a small one.</summary>
    public float SkillPower_SpeedScalar { get; set; } = 1;
    /// <summary>Factor on how far a swipe can bend the ball.</summary>
    public float SkillTechnique_EffectScalar { get; set; } = 1;
    /// <summary>A swipe was broken off without a word: the camera ignores that finger.</summary>
    public bool WasLastSwipeCancelled { get; set; }
    public GoalShootType GoalShoot => m_goalShoot;

    float LowBallHeight => BallPositionOffset.Y + LowBallRise;
    static bool IsFreeKick => SequenceMNG.InstanceOrNone is { SequenceType: SCTypes.SequenceType.FreeKick };
    static SCSequenceDifficulty Difficulty => SequenceMNG.InstanceOrNone?.SequenceDifficultyMode ?? SCSequenceDifficulty.NONE;

    /// <summary>The user aimed: works out what the ball really does, and kicks it.</summary>
    public void OnTouchSwipeFinished(Vector3 TargetPos, SwipeMode swipeMode, bool calculateEffect, float effectDirection, float maxEffectDistance)
    {
        AllowPass = true;
        if (!m_swipeEnabled) return;
        if (m_shootingAgent.OrNone() is not { } shooter)
        {
            Debugger.LogWarning(LogTag, "OnTouchSwipeFinished m_shootingAgent es nulo!");
            return;
        }
        m_shootingAgentStats = shooter.Stats;
        if (!shooter.IsDefender && SequenceMNG.InstanceOrNone is not { Autoplay: true }) ApplySkills(shooter.Stats);
        var actionPoint = ActionPointOfShooter;
        if (actionPoint is null) Debugger.LogWarning(LogTag, "OnTouchSwipeFinished agente sin action point!");

        LeaveFoot(shooter, ref swipeMode);
        PathStartPoint = Object.Position;
        var direction = TargetPos - PathStartPoint;
        ShootDistance = direction.Length();

        var isBad = false;
        var target = TargetPos;
        if (shooter.CurrentAgentShootMode == Agent.AgentShootMode.DEFAULT)
        {
            Classify(ref target, ref swipeMode);
            isBad = swipeMode == SwipeMode.Shoot && actionPoint is { AllowShoot: false };
        }
        if (actionPoint is { ShootType: ActionPoint.ShotType.CROSSING_PASS }) target = Cross(target, direction, swipeMode);
        target = ForceSwipeTarget ?? target;
        if (isBad)
        {
            target = Spoil(target);
            (calculateEffect, effectDirection, maxEffectDistance) = (false, 0, 0);
        }
        if (isBad || Difficulty == SCSequenceDifficulty.IMPOSSIBLE) SkillPower_SpeedScalar *= BadShotSlowdown;

        target = KMath.RoundVector3(target, 1);
        PathEndPoint = target;
        m_firstBouncePosition = target;
        if (Object.Position.Y > HighestLowStart) m_lowShoot = false;

        if (calculateEffect && ForceSwipeTarget is null) m_ballCurve = BallCurves.CreateCurve(PathStartPoint, target, swipeMode, shooter, m_lowShoot, IsFreeKick);
        else
        {
            if (actionPoint is not null) (effectDirection, maxEffectDistance) = (actionPoint.AutoPlayEffectDirection, actionPoint.AutoPlayEffectMaxDist);
            m_ballCurve = BallCurves.CreateCurveWithEffectAndMaxEffectDistance(PathStartPoint, target, swipeMode, shooter, m_lowShoot, IsFreeKick, effectDirection, maxEffectDistance);
        }
        PathTargetPoint = target;
        LogFlight(target, swipeMode);

        m_useShootCamera = swipeMode == SwipeMode.Shoot && !isBad;
        if (m_useShootCamera) CheckGoalShoot(target);
        CalculateFinalPos(direction);
        Run(FollowCameraConfigureNormal(isBad));
        AIManager.Instance.EnemyGoalkeeper.OrNone()?.ConfigureDifficulty(Difficulty, actionPoint, VuruduCore.CurrentSequenceConfig.EnemyTeamPower, shooter.Stats.Shoot, m_goalShoot);

        ReplayMNG.InstanceOrNone?.StartRecordingAll();
        TimeScaleHelper.Instance.TimeOn();
        StartPathMode(false);
        if (SaveTouchSwipeParams) SavedTouchSwipeParams = new(target, PathStartPoint, swipeMode, BallCurves.EffectDirection, BallCurves.MaxEffectDistance);

        SCEvents.Notify(SCEventTypes.BallLaunched);
        if (VuruduCore.IsTraining) SCEvents.Notify(SCEventTypes.TrainingBallLaunch);
        OnBallLaunchedCallback.Raise(swipeMode);
        ReleaseShootingLeg();
        BallSwipe.ShootEnabled = false;
        m_playerSequenceInteractions++;
        if (swipeMode != SwipeMode.Shoot) actionPoint?.CheckDifficultyAreas(PathEndPoint);
    }

    void ApplySkills(AgentStats stats)
    {
        SkillPower_SpeedScalar = ApplyPlayerShootSkill(stats.Shoot);
        SkillTechnique_EffectScalar = ApplyPlayerEffectSkill(stats.Effect);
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

    /// <summary>Decides whether the ball stays low, and shortens what is too far for a pass.</summary>
    void Classify(ref Vector3 target, ref SwipeMode swipeMode)
    {
        if (swipeMode == SwipeMode.Shoot)
        {
            m_lowShoot = target.Y <= Tuned.LOW_SHOOT_HEIGHT && ShootDistance <= m_maxLowShootDistance;
            if (!m_lowShoot) return;
            target.Y = LowBallHeight;
            PathStartPoint = PathStartPoint with { Y = LowBallHeight };
            return;
        }
        if (swipeMode is not (SwipeMode.Default or SwipeMode.Pass)) return;
        m_lowShoot = ShootDistance <= m_maxLowPassDistance;
        if (m_lowShoot && swipeMode == SwipeMode.Pass) target.Y = LowBallHeight;
        var reach = Tuned.MAX_PASS_DISTANCE * (m_lowShoot ? LowReachFactor : 1);
        if (ShootDistance <= reach) return;
        target = Along(target, reach) with { Y = 0 };
        swipeMode = SwipeMode.Default;
    }

    /// <summary>The point at a distance from the ball on the way to a target.</summary>
    Vector3 Along(Vector3 target, float distance) => Object.Position + Vector3.Normalize(target - Object.Position) * distance;

    Vector3 Cross(Vector3 target, Vector3 direction, SwipeMode swipeMode)
    {
        if (swipeMode == SwipeMode.Default) target = PathStartPoint + Vector3.Normalize(direction) * Math.Min(CrossingFactor * direction.Length(), LongestCrossing);
        return target with { Y = Math.Max(target.Y, 0) };
    }

    /// <summary>Shooting was not allowed from here: the ball goes past the goal.</summary>
    Vector3 Spoil(Vector3 target)
    {
        if (PathStartPoint.Z <= BadShotLine) return Along(target, BadShotReachFactor * Tuned.MAX_PASS_DISTANCE);
        if (KMath.GetClosestTo2D(target, AIManager.Instance.EnemyGoalkeeper.OrNone()?.BadShoots ?? []) is not { } marker) return target;
        var missed = marker.Position;
        missed.Y += Dice.Between(-0.1f, 0.5f);
        if (marker.Name.Contains("Left")) missed.X += Dice.Between(-0.33f, 0.1f);
        if (marker.Name.Contains("Right")) missed.X += Dice.Between(-0.1f, 0.33f);
        return missed;
    }

    void LogFlight(Vector3 target, SwipeMode swipeMode) => Debugger.Log(LogTag,
        $"PathStartPoint: {PathStartPoint} TargetPos: {target} swipeMode:{swipeMode} m_shootingAgent: {m_shootingAgent} m_lowShoot: {m_lowShoot} freekick: {IsFreeKick}");

    static void ReleaseShootingLeg() => AIManager.Instance.LastAgentWithBall.OrNone()?.GetOrNone<AgentIK>()?.DisableShootIK();

    /// <summary>Factor on a flight's time for a shooting skill from 0 to 1.</summary>
    public float ApplyPlayerShootSkill(float shootPower) => KMath.Remap(shootPower, 0, 1, Tuned.POWER_BALL_SPEED_MIN, Tuned.POWER_BALL_SPEED_MAX);

    /// <summary>Factor on the greatest bend for an effect skill from 0 to 1.</summary>
    public float ApplyPlayerEffectSkill(float effect) => KMath.Remap(effect, 0, 1, LeastEffectSkill, MostEffectSkill);

    /// <summary>Scatters a target around where it was aimed. The user's shots do not use it: they go where he swiped.</summary>
    public Vector3 ApplyPlayerPrecisionSkill(float precision, Vector3 pathStart, Vector3 pathEnd, SwipeMode swipeMode)
    {
        var distance = Math.Max(Vector3.Distance(pathStart, pathEnd), 20);
        var byskill = KMath.Remap(precision, 0, 1, 0.75f, 0);
        var scatter = PointInBall();
        return swipeMode == SwipeMode.Shoot
            ? pathEnd + new Vector3(scatter.X, scatter.Y + scatter.Z, 0) * (byskill + KMath.Remap(distance, 20, 40, 0, 0.5f))
            : pathEnd + new Vector3(scatter.X, 0, scatter.Y + scatter.Z) * (byskill + KMath.Remap(distance, 20, 40, 0, 1));
    }

    static Vector3 PointInBall()
    {
        while (true)
        {
            var point = new Vector3(Dice.Between(-1, 1), Dice.Between(-1, 1), Dice.Between(-1, 1));
            if (point.LengthSquared() <= 1) return point;
        }
    }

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
