using static Game.Match.Ai.Agent;

namespace Game.Match.Ai;

/// <summary>A footballer's passes, shots and clearances, from the wind-up through the strike to the end of the animation.</summary>
sealed class AgentKicks(Agent agent, AutoplayKicks autoplay) : AgentAbility(agent)
{
    // Variations of a kick, as the animation machine numbers them
    const int FirstShot = 0, FirstPass = 2, OtherPass = 3, FirstCross = 4, Variations = 6;
    /// <summary>Metres that a defender clears the ball.</summary>
    public const float Clearance = 30;
    /// <summary>Metres between a kicker and a tackler, whose body leans half a metre and whose leg reaches a whole one.</summary>
    const float RoomToKick = 1.6f;
    const float SecondsToStopCamera = 0.25f;

    public void Shoot()
    {
        Agent.ShowLogMsg("Shoot");
        Agent.SetAgentState(AgentStatus.SHOOTING);
        var (variation, power, mirror) = Agent.IsAttacker ? ChooseKick(Agent.CurrentActionPoint!) : (FirstShot, Power: 1, Mirror: false);
        if (Agent.IsAttacker)
        {
            SequenceMNG.Instance.SequenceResultData.ForgetKindOfGoal();
            SCEvents.Notify(SCEventTypes.AttackAgentShoot);
        }
        Animator[SCValues.ANIM_SHOOT_VARIATION] = variation;
        Animator[SCValues.ANIM_SHOOT_POWER] = power;
        Animator[SCValues.ANIM_MIRROR] = mirror ? 1 : 0;
        Animator[SCValues.ANIM_HEIGHT] = 0;
        Animator.Fire(SCValues.ANIM_SHOOT);
        BallController.Instance.StopAnimationMode();
        Agent.Run(ApplyShootOffset(variation, power, mirror));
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
        var aim = Agent is { IsAttacker: true, CurrentActionPoint: { ApplyPlayerLookAt: true } point }
            ? Turn.Towards(point.PlayerLookAt.Position - ball)
            : Object.Rotation;
        var (start, startTurn) = (Position, Object.Rotation);
        var goal = AIManager.Instance.PlaceAtBall(ball, aim, SCValues.GetShootOffset(variation, power, mirror));
        var startTime = Clock.Game;
        for (var part = 0f; part < 1;)
        {
            yield return Wait.Beat;
            part = duration > 0 ? Math.Min((Clock.Game - startTime) / duration, 1) : 1;
            Position = Vector3.Lerp(start, goal, part);
            if (!Agent.IsAttacker) continue;
            // The place suits a body that faces the aim. Half turned, he would stand over the ball and hide it.
            Object.Rotation = Quaternion.Slerp(startTurn, aim, part);
            HoldOffTacklers(part);
        }
    }

    /// <summary>Time stops at his kick, and that picture must not show a tackler standing inside him.</summary>
    /// <param name="share">How far his swing has come, 0 to 1.</param>
    void HoldOffTacklers(float share)
    {
        foreach (var defender in AIManager.Instance.DefenseAgents)
        {
            var way = (defender.Object.Position - Position) with { Y = 0 };
            if (defender is { IsTackling: true, IsInMinigameMode: false } && way.Length() < RoomToKick * share)
                defender.Object.Position = Position + way.Unit() * RoomToKick * share;
        }
    }

    /// <summary>His foot is at the ball. For the user's footballers time stops here, and the swipe decides.</summary>
    public void Strike()
    {
        var isTimeOn = TimeScaleHelper.Instance.IsTimeOn;
        if (Agent.IgnoreAnimStopTimeEvent || !isTimeOn)
            Debugger.LogError(LogTag, $"Ignoramos evento de animación -> IgnoreAnimStopTimeEvent:{Agent.IgnoreAnimStopTimeEvent} - " +
                $"TimeScaleHelper.Instance.IsTimeOn:{isTimeOn}");
        else if (IsReplayPlaying) Debugger.LogError(LogTag, "Ignoramos evento de animación por ReplayMNG.Instance.Playing");
        else if (Agent.IsDefender)
        {
            ClearBall();
            Agent.SetAgentWithoutBall();
        }
        else if (SequenceMNG.Instance.Autoplay) autoplay.AutoPlayShoot();
        else if (Agent.IHaveTheBall) WaitForSwipe();
    }

    /// <summary>Sends the ball away from the goal that he defends.</summary>
    public void ClearBall()
    {
        var ball = BallController.Instance;
        ball.InitBallLaunch(Agent);
        var upfield = Position + Directions.Back * Clearance;
        ball.LaunchBall(upfield, SwipeMode.Default, low: false, isDefender: true, switchontime: false, fromButton: false);
    }

    void WaitForSwipe()
    {
        TimeScaleHelper.Instance.TimeOff();
        var ball = BallController.Instance;
        var aim = Agent.LastExecutedActionPoint?.PlayerLookAt.Position - ball.CurrentBallPosition();
        ball.InitBallLaunch(Agent, aim is { } way ? Turn.Towards(way) : null);
        SCEvents.Notify(SCEventTypes.ShootSimulationFinished);
    }

    /// <summary>The animation of a kick of any kind is over.</summary>
    public void Finish()
    {
        if (IsReplayPlaying) return;
        Agent.Shooting = Agent.IHaveTheBall = Agent.LockRotation = Agent.IgnoreAnimStopTimeEvent = false;
        Agent.ActionPointAtControlStart = null;
        Agent.CurrentAgentStatus = AgentStatus.CAN_MOVE;
        if (Agent.IsDefender && BallController.Instance.BallCatchedByDefender && !VuruduCore.IsTraining) DefenderShootSequenceEnd();
    }

    /// <summary>A defender has cleared the ball: the play is lost.</summary>
    static void DefenderShootSequenceEnd()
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
