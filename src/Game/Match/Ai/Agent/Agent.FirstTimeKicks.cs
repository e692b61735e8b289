/*
 * Takes a first-time strike from choice to launch. The checks test a candidate ball point;
 * InterceptionKickInitialConfig then commits, sends him running and fills
 * CurrentInterceptionKickData, which the later steps read. InterceptionKickChosenAttackerConfig
 * readies ball and camera, and StartInterceptionKickAnimationAndPositionLerp plays the strike
 * while he slides into place. InterceptionKickPostConfig takes the ball at contact and lets
 * autoplay kick, waits for a swipe or clears it. Contact may come during the slide: it sets
 * IHaveTheBall, which ends the slide early.
 */
using BallPoint = Game.Match.Ball.BallController.BallPoint;
using PointType = Game.Match.Ball.BallController.BallPoint.PointType;

namespace Game.Match.Ai;

/// <summary>
/// Balls that he strikes first time. He runs to where he must stand, is there when the ball comes, and then the user swipes.
/// </summary>
public sealed partial class Agent
{
    /// <summary>Degrees. He does not strike backwards with his foot.</summary>
    const float WidestKick = 120;

    /// <summary>
    /// Chosen when he commits and read again in the wind-up, where IsRightLeg picks the leg for the
    /// IK. While it is null, the IK is not switched on there.
    /// </summary>
    FirstTimeKick? kick;

    public bool CheckInterceptionKick(float height, ActionPoint destinationActionPoint) =>
        !IsInOffside && destinationActionPoint.AllowInterceptionKick
            && CanStrike(height, (destinationActionPoint.PlayerLookAt.Position - Position).AngleTo(Object.Forward));

    /// <summary>
    /// The turn is measured from Directions.Back, not from the way he faces, and neither offside
    /// nor an action point counts.
    /// </summary>
    public bool CheckDefenderInterceptionKick(float height, Vector3 point) =>
        CanStrike(height, (point - Position).AngleTo(Directions.Back));

    /// <summary>
    /// Heights strictly between the two limits are refused: too high for the foot, too low for the
    /// head. With limits of 1.2 and 1.6, a ball at 1.4 fails, one at 1.6 passes at any turn, and
    /// one at 1.2 passes only up to 120 degrees to either side.
    /// </summary>
    static bool CanStrike(float height, float turn)
    {
        var tuning = SCPublicParams.Instance;
        if (height > tuning.VOLEY_MAX_HEIGHT && height < tuning.HEADSHOOT_MIN_HEIGHT) return false;
        return height >= tuning.HEADSHOOT_MIN_HEIGHT || MathF.Abs(turn) <= WidestKick;
    }

    /// <summary>Whether he can be at the right place in time, and the kick makes sense from there.</summary>
    public bool CheckIfPointIsInterceptable(BallPoint selectedPoint, Vector3 lookAt, ActionPoint? destinationActionPoint)
    {
        var wanted = ChooseKick(selectedPoint, lookAt);
        var goal = AIManager.Instance.GoalCenterReference.Position;
        var isFar = Vector3.DistanceSquared(Position, goal) > SCPublicParams.Instance.HEADSHOOT_MAX_DISTANCE;
        // Without a destination neither of these two tests can refuse, so the speed he needs
        // decides alone.
        if (wanted.IsHeader && destinationActionPoint is { AllowShoot: true } && isFar) return false;
        if (wanted.IsSpectacular && destinationActionPoint is { AllowShoot: false }) return false;
        return IsValidSpeed(CalculateSpeedToReachBallPointWithOffset(selectedPoint, PlaceForKick(selectedPoint, lookAt, wanted)));
    }

    static FirstTimeKick ChooseKick(BallPoint point, Vector3 lookAt)
    {
        // The kick depends on how far the ball must be turned from its flight. That flight is
        // drawn from the last agent who had it, or from the start of the path when there is none.
        var from = AIManager.Instance.LastAgentWithBall is { } last ? last.Position : BallController.Instance.PathStartPoint;
        return FirstTimeKick.For(point.Point.Y, (lookAt - point.Point).AngleTo(point.Point - from));
    }

    /// <summary>
    /// Y is flattened so that a target at another height does not tilt the offset between him and
    /// the ball.
    /// </summary>
    static Vector3 PlaceForKick(BallPoint point, Vector3 lookAt, FirstTimeKick kick) =>
        AIManager.Instance.PlaceAtBall(point.XZPoint, Turn.Towards((lookAt - point.XZPoint) with { Y = 0 }), kick.Offset);

    /// <summary>He commits himself to a kick. False when he cannot make it after all.</summary>
    public bool InterceptionKickInitialConfig(BallPoint selectedPoint, Vector3 lookAt, ActionPoint? destinationActionPoint)
    {
        // He does not kick twice running from the same action point. Outside any action point this
        // never refuses.
        if (CurrentActionPoint is { } here && LastExecutedActionPoint == here) return false;
        SetDebugPoint(selectedPoint.Point);
        CurrentInterceptionKickPointType = selectedPoint.Type;
        kick = ChooseKick(selectedPoint, lookAt);
        if (IsAttacker) NoteKindOfGoal(kick);
        if (kick.IsHeader) CurrentAgentShootMode = AgentShootMode.HEAD_SHOOT;
        else if (kick.Is == FirstTimeKick.Kind.Overhead) CurrentAgentShootMode = AgentShootMode.CHILENA_SHOOT;
        ShowLogMsg("InterceptionKick");

        var place = PlaceForKick(selectedPoint, lookAt, kick);
        // Worked out anew from where he is now, since an earlier check may no longer hold.
        var speed = CalculateSpeedToReachBallPointWithOffset(selectedPoint, place);
        if (!IsValidSpeed(speed)) return false;
        // He faces the target direction turned by kick.Turn degrees; with a turn of 0 this is
        // lookAt itself.
        var look = Position + Vector3.Transform(lookAt - Position, Turn.Degrees(0, kick.Turn, 0));
        // Noted only once the speed is accepted, so an attempt refused for speed does not bar him
        // from this point.
        LastExecutedActionPoint = CurrentActionPoint;
        Move(place, look, speed, true, false);
        CurrentInterceptionKickData = new(
            selectedPoint.Point.Y, kick.HorizontalDirection, kick.VerticalDirection, kick.Delay, selectedPoint.BallTimeToReach,
            selectedPoint.Point, kick.Offset, kick.BallYOffset, place, destinationActionPoint, false);
        return true;
    }

    static void NoteKindOfGoal(FirstTimeKick kick)
    {
        // The flags below are only ever set to true, so those of an earlier kick must go first.
        ForgetKindOfGoal();
        // Taken by ref so that the flags land in the shared result and not in a local copy.
        ref var result = ref SequenceMNG.Instance.SequenceResultData;
        if (kick.IsHeader) result.headerGoal = true;
        if (kick.Is == FirstTimeKick.Kind.Volley) result.volleyGoal = true;
        if (kick.Is == FirstTimeKick.Kind.Overhead) result.scissorKickGoal = true;
    }

    /// <summary>The ball will be his, so it is made ready for his kick.</summary>
    public void InterceptionKickChosenAttackerConfig()
    {
        // Does its work once per commitment: later calls find the flag set and leave. The flag is
        // set before the aim is looked at, so this also holds for a kick without an action point.
        if (CurrentInterceptionKickData is not { BallControllerConfigured: false } data) return;
        Debugger.Log(LogTag, "InterceptionKickChosenAttackerConfig");
        var ball = BallController.Instance;
        if (CurrentInterceptionKickPointType is PointType.PATH_END or PointType.PRE_PATH_END) ball.IgnoreNextPathEndSetup();
        ball.AllowShoot = true;
        data.BallControllerConfigured = true;
        if (data.ActionPoint is not { } aim) return;
        aim.ApplyConfig();
        ZVCamera.Instance.ConfigureActionPoint(aim, this, TargetPosition, data.Duration, true, true, false);
    }

    /// <summary>The movement begins, and he slides to the ball.</summary>
    public IEnumerator<Wait> StartInterceptionKickAnimationAndPositionLerp()
    {
        // Needs a successful InterceptionKickInitialConfig first; with null data the next line
        // throws.
        var data = CurrentInterceptionKickData!;
        Animator[SCValues.ANIM_HEIGHT] = data.HeightAnimator;
        Animator[SCValues.ANIM_VDIR] = data.ShootVDir;
        Animator[SCValues.ANIM_HDIR] = data.ShootHDir;
        Animator[SCValues.ANIM_SHOOT_POWER] = 1;
        Animator[SCValues.ANIM_MIRROR] = 0;
        Animator.Fire(SCValues.ANIM_SHOOT);
        SetAgentState(AgentStatus.SHOOTING);

        var start = Position;
        // He leaves the ground only by what the ball is above BallYOffset. With an offset of 1.8,
        // a ball at 2.4 lifts him 0.6 and one at 1.5 leaves him at 0.
        var jump = data.BallYOffset > 0 ? Math.Max(0, data.InterceptionPoint.Y - data.BallYOffset) : 0;
        var end = data.OffsetPos with { Y = jump };
        // The ball may come a frame early and stop time: then he is there too.
        for (var elapsed = 0f; elapsed < data.AnimDelay && !IHaveTheBall; elapsed += Clock.Frame)
        {
            Position = Vector3.Lerp(start, end, elapsed / data.AnimDelay);
            yield return Wait.Beat;
        }
        Position = end;
        if (IsAttacker && kick?.IsRightLeg is { } right && !SequenceMNG.Instance.Autoplay)
        {
            EnableIK(true);
            AgentIK?.ShootIk(right);
        }
        if (IsAttacker) GetOrNone<RecordableObject>()?.AddFrame(Position, Object.Rotation);
        LockRotation = true;
        if (IsAttacker && AmITheChosenOne()) SCEvents.Notify(SCEventTypes.AttackAgentShoot);
    }

    /// <summary>The ball is there.</summary>
    public void InterceptionKickPostConfig(Vector3 interceptPoint, bool allowFly)
    {
        var ball = BallController.Instance;
        // Leaving here, before IHaveTheBall is set, lets a running slide go its full length.
        if (ball.IsDone)
        {
            Debugger.Log(LogTag, $"Ignoramos interception kick. Pelota no disponible: {ball.Ball.MovementMode}");
            return;
        }
        AIManager.Instance.NotifyBallReceived(this);
        IHaveTheBall = Shooting = true;
        CountPass();
        SCEvents.Notify(SCEventTypes.AgentInterceptionKick);
        // Autoplay launches at once, so there is no wait for a swipe and no landing callback.
        if (IsAttacker && SequenceMNG.Instance.Autoplay)
        {
            IgnoreAnimStopTimeEvent = false;
            AutoPlayInterceptionShoot();
            return;
        }
        IgnoreAnimStopTimeEvent = true;
        if (CurrentInterceptionKickData?.ActionPoint is { } aim) WaitForSwipeAt(interceptPoint, aim);
        else
        {
            ball.StopAnimationMode();
            ClearBall();
        }
        if (allowFly) ball.OnBallLaunchedCallback += StartLerpToFloor;
    }

    void WaitForSwipeAt(Vector3 interceptPoint, ActionPoint aim)
    {
        var ball = BallController.Instance;
        aim.NotifyMarkingAgents();
        aim.NotifyDesmarkingAgents();
        // The ball is never held lower than its own offset above the ground, however low it was
        // met.
        ball.Ball.Object.Position = interceptPoint with { Y = Math.Max(interceptPoint.Y, ball.BallPositionOffset.Y) };
        ball.InitBallLaunch(this, Turn.Towards(aim.CameraLookAt.Position - Position));
        AnimateOffCamera(aim.AllowShoot);
        SCEvents.Notify(SCEventTypes.ShootSimulationFinished);
        TimeScaleHelper.Instance.TimeOff();
    }

    /// <summary>Called once when the ball is launched: he comes down after a kick in the air.</summary>
    public void StartLerpToFloor(SwipeMode mode)
    {
        // Takes itself off the callback, or each later launch would start another descent.
        BallController.Instance.OnBallLaunchedCallback -= StartLerpToFloor;
        Run(LerpToFloor());
    }

    IEnumerator<Wait> LerpToFloor()
    {
        for (var elapsed = 0f; elapsed < 1; elapsed += Clock.Frame)
        {
            // Each step starts from the height already reached, so the fall is quicker than a
            // straight line. With frames of 0.25 s, a height of 1 goes to 1, 0.75, 0.375 and about
            // 0.09.
            Position = Vector3.Lerp(Position, Position with { Y = 0 }, elapsed);
            yield return Wait.Beat;
        }
    }

    // ---- the point that he has chosen ----

    public void StoreInterceptPoint(BallPoint point)
    {
        if (IsAttacker) AIManager.Instance.AttackerInterceptPoint = point;
        else AIManager.Instance.DefenderInterceptPoint = point;
        StoredInterceptPoint = point;
    }

    /// <summary>
    /// Clears only his own copy; the one that StoreInterceptPoint gave to AIManager stays.
    /// </summary>
    public void ClearInterceptPoint() => StoredInterceptPoint = null;
}
