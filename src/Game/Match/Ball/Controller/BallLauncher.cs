namespace Game.Match.Ball;

/// <summary>Carries out a kick: swiped at a stop, swiped while time runs, sent by the other device, or automatic.</summary>
sealed class BallLauncher(BallController controller, BallFlight flight, FlightForecast forecast, ShotStaging staging)
{
    const string LogTag = "BALL";
    /// <summary>Game seconds after the kick until the ball's collider has its full size.</summary>
    const float SmallBallSeconds = 0.2f;
    /// <summary>Real seconds from the start of a running kick until the foot meets the ball.</summary>
    const float KickDelay = 0.33f;
    /// <summary>Factors on the time of the flight.</summary>
    const float BadShotSlowdown = 1.2f, GoalkeeperMinigameSlowdown = 1.5f;

    public KickSkills Skills { get; } = new();
    /// <summary>In an online match only the device of the player whose turn it is may kick.</summary>
    public bool m_swipeEnabled { get; set; } = true;

    static bool IsFreeKick => SequenceMNG.Instance.SequenceType == SCTypes.SequenceType.FreeKick;
    static SCSequenceDifficulty Difficulty => SequenceMNG.Instance.SequenceDifficultyMode;
    BallCurves Curves => controller.BallCurves;
    Vector3 Origin => controller.Object.Position;
    KickRules Rules => new(Origin, controller.BallPositionOffset.Y, controller.MaxLowPassDistance, controller.MaxLowShootDistance);

    /// <summary>The user has swiped while time stands still.</summary>
    /// <param name="calculateEffect">The bend comes from the finger's way. Otherwise it is the action point's, or the given one.</param>
    public void KickSwiped(Vector3 target, SwipeMode mode, bool calculateEffect, float effectDirection, float maxEffectDistance)
    {
        controller.AllowPass = true;
        if (!m_swipeEnabled || ShooterOrComplain() is not { } shooter) return;
        if (!shooter.IsDefender && !SequenceMNG.Instance.Autoplay) Skills.Apply(shooter.Stats);
        var actionPoint = controller.ActionPointOfShooter;
        if (actionPoint is null) Debugger.LogWarning(LogTag, "OnTouchSwipeFinished agente sin action point!");

        mode = LeaveFoot(shooter, mode);
        var kick = Rules.Decide(new(Origin, target, mode), shooter, actionPoint, controller.ForceSwipeTarget);
        if (kick.IsBad || Difficulty == SCSequenceDifficulty.IMPOSSIBLE) Skills.SpeedScalar *= BadShotSlowdown;
        if (calculateEffect && !kick.IsBad && controller.ForceSwipeTarget is null) PlanWithFinger(kick, shooter);
        else PlanWithBend(kick, shooter,
            actionPoint?.AutoPlayEffectDirection ?? effectDirection, actionPoint?.AutoPlayEffectMaxDist ?? maxEffectDistance);
        ShowFlight();
        LogFlight(kick, shooter);
        staging.Judge(kick, canOnlyShoot: actionPoint is { AllowPass: false });
        forecast.CalculateFinalPos(Vector3.Distance(Origin, target), mode);

        AIManager.Instance.EnemyGoalkeeper.OrNone()?.ConfigureDifficulty(
            Difficulty, actionPoint, VuruduCore.CurrentSequenceConfig.EnemyTeamPower, shooter.Stats.Shoot, staging.GoalShoot);
        ResumePlay(kick);
        Relay(kick);
        Announce(kick);
        if (kick.Mode != SwipeMode.Shoot) actionPoint?.CheckDifficultyAreas(flight.EndPoint);
    }

    /// <summary>The user has swiped while time runs: the shooter swings first, and the ball flies when his foot meets it.</summary>
    public void KickWhileTimeRuns(Vector3 target, SwipeMode mode)
    {
        if (ShooterOrComplain() is not { } shooter) return;
        controller.Ball.MovementMode = BallMovementMode.Init;
        Debugger.Log(LogTag, $"SHOOT!!!!! {mode}");
        mode = BeginKick(mode);
        PlanWithFinger(Rules.DecideWhileTimeRuns(new(Origin, target, mode)), shooter);
        ShowFlight();
        forecast.CalculateFinalPos(Vector3.Distance(flight.StartPoint, flight.EndPoint), mode);

        var actionPoint = controller.ActionPointOfShooter;
        actionPoint?.NotifyDesmarkingAgents();
        shooter.EnableIK(false);
        controller.Run(DelayedLaunchBall(Swing(shooter, actionPoint)));
        SCEvents.Notify(SCEventTypes.TrainingBallLaunch);
        controller.BallSwipe.ShootEnabled = false;
        ZVCamera.Instance.FollowCharacterMode(shooter.Object, defense: false, snapToTargetYaw: 0, recoverDefaultZoom: false);
        controller.PlayerSequenceInteractions++;
    }

    /// <summary>The opponent's shot in an online match, from the numbers that his device has sent.</summary>
    public void KickReceived(BallController.TouchSwipeParams sent)
    {
        const string tag = "BACKENDMNG";
        var (target, start, mode, effectDirection, maxEffectDistance) = sent;
        Debugger.Log(tag, $"OnTouchSwipeFinishedSimulated({target},{start},{mode},{effectDirection},{maxEffectDistance})");
        if (controller.ShootingAgent.OrNone() is not { } shooter || !sent.MakesSense)
        {
            Debugger.LogError(tag, "The other device's shot makes no sense here and is dropped");
            return;
        }
        AIManager.Instance.ClearChosenOne();
        controller.ShootZone.HideShootZone();
        // The flight's duration depends on the swipe reader's mode, and nobody has swiped on this device.
        controller.BallSwipe.Mode = mode = LeaveFoot(shooter, mode);
        var kick = Rules.DecideReceived(new(start, target, mode), shooter);
        Skills.Apply(shooter.Stats);
        PlanWithBend(kick, shooter, effectDirection, maxEffectDistance);
        LogFlight(kick, shooter);
        forecast.CalculateFinalPos(flight.ShootDistance, mode);
        staging.Judge(kick, canOnlyShoot: controller.ActionPointOfShooter is { AllowPass: false });
        ResumePlay(kick);
        controller.OnBallLaunchedCallback.Raise(kick.Mode);
        SCEvents.Notify(SCEventTypes.BallLaunched);
        ReleaseShootingLeg();
    }

    /// <summary>A flight without a swipe: automatic shots, first-time kicks, a defender's clearance.</summary>
    public void KickAutomatic(Vector3 target, SwipeMode mode, bool low, bool isDefender, bool switchOnTime, bool fromButton)
    {
        AIManager.Instance.ClearChosenOne();
        var kick = new PlannedKick(controller.CurrentBallPosition(), KMath.RoundVector3(target, 1), mode, low);
        var shooter = controller.ShootingAgent.OrNone();
        flight.Aim(kick);
        Skills.SpeedScalar = 1;
        flight.m_ballCurve = shooter?.CurrentActionPoint.OrNone() is { } actionPoint
            ? AuthoredCurve(kick, shooter, actionPoint)
            : Curves.CreateCurve(kick.Start, kick.Target, mode, null, low, freekick: false);
        controller.Object.Position = kick.Start;
        forecast.CalculateFinalPos(flight.ShootDistance, controller.SwipeMode);
        ReplayMNG.Instance.StartRecordingAll();
        if (switchOnTime) TimeScaleHelper.Instance.TimeOn();
        if (fromButton)
        {
            ReleaseShootingLeg();
            shooter?.EnableInteractionPlane(true);
            shooter?.SetAgentWithoutBall();
            controller.Run(staging.FollowCameraConfigureNormal(badShoot: false));
        }
        controller.SwipeMode = mode;
        StartPathMode(isDefender);
        SCEvents.Notify(SCEventTypes.BallLaunched);
    }

    public IEnumerator<Wait> DelayedLaunchBall(float delay)
    {
        yield return Wait.RealSeconds(delay);
        LaunchBall();
    }

    /// <summary>Starts a flight that was planned before.</summary>
    public void LaunchBall()
    {
        StartPathMode(isDefender: false);
        controller.ShootingAgent.OrNone()?.CurrentActionPoint.OrNone()?.NotifyDesmarkingAgents();
        controller.OnBallLaunchedCallback.Raise(controller.SwipeMode);
        SCEvents.Notify(SCEventTypes.BallLaunched);
    }

    Agent? ShooterOrComplain()
    {
        if (!controller.ShootingAgent.Exists()) Debugger.LogWarning(LogTag, "OnTouchSwipeFinished m_shootingAgent es nulo!");
        return controller.ShootingAgent.OrNone();
    }

    /// <summary>Takes the ball from the shooter. Returns the mode of the flight.</summary>
    SwipeMode LeaveFoot(Agent shooter, SwipeMode swiped)
    {
        Debugger.Log(LogTag, $"OnTouchSwipeFinished Creating curve {swiped}");
        shooter.EnableInteractionPlane(true);
        shooter.SetAgentWithoutBall();
        return BeginKick(swiped);
    }

    SwipeMode BeginKick(SwipeMode swiped)
    {
        flight.m_ignorePathEndSetup = false;
        controller.Ball.ShowTrail();
        return controller.SwipeMode = controller.SwipeModeOverride ?? swiped;
    }

    /// <summary>Starts the shooter's kick and returns the real seconds until his foot meets the ball.</summary>
    static float Swing(Agent shooter, ActionPoint? actionPoint)
    {
        if (actionPoint is { ShootType: ActionPoint.ShotType.TRAINING_SPECIAL })
        {
            shooter.Run(shooter.SpecialShoot(0));
            return SCValues.TRAINING_SPECIAL_EVENT_TIME;
        }
        shooter.Shoot();
        return KickDelay;
    }

    void PlanWithFinger(PlannedKick kick, Agent shooter)
    {
        flight.Aim(kick);
        flight.m_ballCurve = Curves.CreateCurve(kick.Start, kick.Target, kick.Mode, shooter, kick.IsLow, IsFreeKick);
    }

    void PlanWithBend(PlannedKick kick, Agent shooter, float effectDirection, float maxEffectDistance)
    {
        flight.Aim(kick);
        flight.m_ballCurve = Curves.CreateCurveWithEffectAndMaxEffectDistance(
            kick.Start, kick.Target, kick.Mode, shooter, kick.IsLow, IsFreeKick, effectDirection, maxEffectDistance);
    }

    void ShowFlight() => controller.BallSwipe.m_SwipeTrail.ShowFlight(flight.m_ballCurve!);

    /// <summary>The bend and the kind of an automatic kick come from the action point, its pace from the shooter.</summary>
    BezierPath AuthoredCurve(PlannedKick kick, Agent shooter, ActionPoint actionPoint)
    {
        controller.BallSwipe.Mode = actionPoint.AllowShoot ? SwipeMode.Shoot : SwipeMode.Default;
        Skills.SpeedScalar = KickSkills.ApplyPlayerShootSkill(shooter.Stats.Shoot);
        if (actionPoint.GetOrNone<MinigameController>() is { Minigame: MinigameController.MinigameType.Goalkeeper })
            Skills.SpeedScalar *= GoalkeeperMinigameSlowdown;
        var isFreeKick = actionPoint.ShootType == ActionPoint.ShotType.FREEKICK;
        return Curves.CreateCurveWithEffectAndMaxEffectDistance(kick.Start, kick.Target, kick.Mode, null, kick.IsLow, isFreeKick,
            actionPoint.AutoPlayEffectDirection, actionPoint.AutoPlayEffectMaxDist);
    }

    /// <summary>Time runs again after a stop, and the ball flies.</summary>
    void ResumePlay(PlannedKick kick)
    {
        controller.Run(staging.FollowCameraConfigureNormal(kick.IsBad));
        ReplayMNG.Instance.StartRecordingAll();
        TimeScaleHelper.Instance.TimeOn();
        StartPathMode(isDefender: false);
    }

    void StartPathMode(bool isDefender)
    {
        Debugger.Log(LogTag, $"Start path mode: isDefender: {isDefender}");
        flight.Start();
        if (!isDefender && controller.SwipeMode != SwipeMode.Shoot && VuruduCore.UseTimeStop) AIManager.Instance.CheckChasingAgents();
        controller.CallAfter(SmallBallSeconds, flight.RestoreCollider);
    }

    /// <summary>In an online match the other device shows the same shot.</summary>
    void Relay(PlannedKick kick)
    {
        if (controller.SaveTouchSwipeParams)
            controller.SavedTouchSwipeParams = new(kick.Target, kick.Start, kick.Mode, Curves.EffectDirection, Curves.MaxEffectDistance);
        if (!OnlineMatchMNGv2.OnLineMatchInProgress || !OnlineMatchMNGv2.ImPlaying) return;
        OnlineMatchMNGv2.InstanceOrNone?.SetShootParams(
            kick.Target, kick.Start, kick.Mode, Curves.EffectDirection, Curves.MaxEffectDistance);
    }

    void Announce(PlannedKick kick)
    {
        SCEvents.Notify(SCEventTypes.BallLaunched);
        if (VuruduCore.IsTraining) SCEvents.Notify(SCEventTypes.TrainingBallLaunch);
        controller.OnBallLaunchedCallback.Raise(kick.Mode);
        ReleaseShootingLeg();
        controller.BallSwipe.ShootEnabled = false;
        controller.PlayerSequenceInteractions++;
    }

    static void ReleaseShootingLeg() => AIManager.Instance.LastAgentWithBall.OrNone()?.GetOrNone<AgentIK>()?.DisableShootIK();

    static void LogFlight(PlannedKick kick, Agent shooter) => Debugger.Log(LogTag,
        $"PathStartPoint: {kick.Start} TargetPos: {kick.Target} swipeMode:{kick.Mode} m_shootingAgent: {shooter}"
        + $" m_lowShoot: {kick.IsLow} freekick: {IsFreeKick}");
}
