namespace Game.Match.Ai;

/// <summary>His kicks: passes and shots from a run, and clearances.</summary>
public sealed partial class Agent
{
    // Variations of a kick, as the animation machine numbers them
    const int FirstShot = 0, FirstPass = 2, OtherPass = 3, FirstCross = 4, Variations = 6;
    /// <summary>Metres that a defender clears the ball.</summary>
    const float Clearance = 30;
    const float SecondsToStopCamera = 0.25f;

    public void Shoot()
    {
        ShowLogMsg("Shoot");
        SetAgentState(AgentStatus.SHOOTING);
        var (variation, power, mirror) = IsAttacker ? ChooseKick(CurrentActionPoint!) : (FirstShot, Power: 1, Mirror: false);
        if (IsAttacker)
        {
            ForgetKindOfGoal();
            SCEvents.Notify(SCEventTypes.AttackAgentShoot);
        }
        Animator[SCValues.ANIM_SHOOT_VARIATION] = variation;
        Animator[SCValues.ANIM_SHOOT_POWER] = power;
        Animator[SCValues.ANIM_MIRROR] = mirror ? 1 : 0;
        Animator[SCValues.ANIM_HEIGHT] = 0;
        Animator.Fire(SCValues.ANIM_SHOOT);
        BallController.Instance.StopAnimationMode();
        Run(ApplyShootOffset(variation, power, mirror));
    }

    static void ForgetKindOfGoal()
    {
        ref var result = ref SequenceMNG.Instance.SequenceResultData;
        result.headerGoal = result.volleyGoal = result.scissorKickGoal = false;
    }

    (int Variation, float Power, bool Mirror) ChooseKick(ActionPoint from)
    {
        var toTheRight = Object.Forward.AngleTo(from.PlayerLookAt.Position - Position) > 0;
        var (variation, mirror) = from.Leg switch
        {
            ActionPoint.ShootingLeg.RIGHT => (toTheRight ? OtherPass : FirstPass, false),
            ActionPoint.ShootingLeg.LEFT => (toTheRight ? FirstPass : OtherPass, true),
            _ => (FirstPass, toTheRight),
        };
        if (from.ShootType == ActionPoint.ShotType.CROSSING_PASS) variation = Dice.Whole(FirstCross, Variations);
        else if (from.AllowShoot) variation = Dice.Whole(FirstShot, FirstPass);
        return (variation, from.PassPower, mirror);
    }

    /// <summary>Slides him to the ball, so that his foot meets it when the animation says so.</summary>
    IEnumerator<Wait> ApplyShootOffset(int variation, float power, bool mirror)
    {
        var duration = SCValues.GetShootDelay(variation, power);
        var ball = BallController.Instance.CurrentBallPositionXZ();
        var aim = Object.Rotation;
        if (IsAttacker && CurrentActionPoint is { ApplyPlayerLookAt: true } point) aim = Turn.Towards(point.PlayerLookAt.Position - ball);
        var (start, startTurn) = (Position, Object.Rotation);
        var goal = AIManager.Instance.PlaceAtBall(ball, aim, SCValues.GetShootOffset(variation, power, mirror));
        var startTime = Clock.Game;
        for (var part = 0f; part < 1;)
        {
            yield return Wait.Beat;
            part = duration > 0 ? Math.Min((Clock.Game - startTime) / duration, 1) : 1;
            Position = Vector3.Lerp(start, goal, part);
            if (!IsAttacker) continue;
            // The place suits a body that faces the aim. Half turned, he would stand over the ball and hide it.
            Object.Rotation = Quaternion.Slerp(startTurn, aim, part);
            HoldOffTacklers(part);
        }
    }

    /// <summary>The strike. For the user's footballers time stops here, and the swipe decides.</summary>
    public void AgentAnimEventStopTime()
    {
        var isTimeOn = TimeScaleHelper.Instance.IsTimeOn;
        if (IgnoreAnimStopTimeEvent || !isTimeOn)
            Debugger.LogError(LogTag, $"Ignoramos evento de animación -> IgnoreAnimStopTimeEvent:{IgnoreAnimStopTimeEvent} - " +
                $"TimeScaleHelper.Instance.IsTimeOn:{isTimeOn}");
        else if (IsReplayPlaying) Debugger.LogError(LogTag, "Ignoramos evento de animación por ReplayMNG.Instance.Playing");
        else if (IsDefender)
        {
            ClearBall();
            SetAgentWithoutBall();
        }
        else if (SequenceMNG.Instance.Autoplay) AutoPlayShoot();
        else if (IHaveTheBall) WaitForSwipe();
    }

    void ClearBall()
    {
        var ball = BallController.Instance;
        ball.InitBallLaunch(this);
        var upfield = Position + Directions.Back * Clearance;
        ball.LaunchBall(upfield, SwipeMode.Default, low: false, isDefender: true, switchontime: false, fromButton: false);
    }

    void WaitForSwipe()
    {
        TimeScaleHelper.Instance.TimeOff();
        var ball = BallController.Instance;
        var aim = LastExecutedActionPoint?.PlayerLookAt.Position - ball.CurrentBallPosition();
        ball.InitBallLaunch(this, aim is { } way ? Turn.Towards(way) : null);
        SCEvents.Notify(SCEventTypes.ShootSimulationFinished);
    }

    public void AgentAnimOnShootFinished()
    {
        if (IsReplayPlaying) return;
        Shooting = IHaveTheBall = LockRotation = false;
        ActionPointAtControlStart = null;
        IgnoreAnimStopTimeEvent = false;
        CurrentAgentStatus = AgentStatus.CAN_MOVE;
        if (IsDefender && BallController.Instance.BallCatchedByDefender && !VuruduCore.IsTraining) DefenderShootSequenceEnd();
    }

    public void AgentAnimOnSpecialShootFinished() => AgentAnimOnShootFinished();

    /// <summary>Called by the clip of a kick.</summary>
    public void OnLockRotationAnimEvent() => LockRotation = true;

    /// <summary>A defender has cleared the ball: the play is lost.</summary>
    public void DefenderShootSequenceEnd()
    {
        BallController.Instance.BallCatchedByDefender = false;
        Debugger.Log(LogTag, "Evento fallo por despeje de defensa llamado.");
        ZVCamera.Instance.StopSmoothly(SecondsToStopCamera, 0);
        var sequence = SequenceMNG.Instance;
        if (sequence.Autoplay) sequence.EndAutoplayFailSequence();
        sequence.SequenceFail(sequence.Autoplay ? SCPublicParams.Instance.FADE_OUT_TIME : 0);
        ReplayMNG.Instance.StopRecordingAll();
    }
}
