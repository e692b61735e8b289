namespace Game.Match.Ball;

/// <summary>What the camera follows: a footballer, the place where he will shoot, the ball, the receiver of a pass.</summary>
public sealed partial class ZVCamera
{
    const float BlendSeconds = 0.5f, EnoughBlend = 0.9f, ReceiverBlend = 0.33f, ShortestReceiverBlend = 1;
    const float BlendMargin = 0.25f, ReceiverMargin = 0.1f, ReceiverDistance = 5;
    const float SamePlaceSquared = 10, ShortestTurn = 0.66f, InterceptDelayShare = 0.2f, TimeAfterPathEnd = 0.25f;
    const float FarthestShotZoom = 28, InputDelay = 0.33f, SettleSeconds = 0.4f;
    const float MinigameWaitShare = 0.66f, MinigameTurnShare = 0.33f;

    static readonly string[] animations =
        [nameof(CelebrationRoutine), nameof(setZoomOverTime), nameof(setYawOverTime), nameof(Lerp_TargetPosBlend)];

    Agent? m_lastAgentActionPoint;
    ActionPoint? m_lastActionPoint;
    Vector3 lookFrom;

    void StopAnimRoutines()
    {
        foreach (var name in animations) StopRoutines(name);
    }

    /// <summary>Only this one counts besides what the pivot follows.</summary>
    void LeanTowards(SceneObject? target)
    {
        CameraTarget.TargetB ??= [];
        CameraTarget.TargetB.Clear();
        if (target is not null) CameraTarget.TargetB.Add(target);
    }

    /// <summary>The view moves over to a footballer. For a defender who won the ball it stays where it is.</summary>
    public void FollowCharacterMode(SceneObject agent, bool defense, float snapToTargetYaw, bool recoverDefaultZoom)
    {
        CurrentMode = CameraMode.FOLLOW_CHARACTER;
        AllowZoomInput = AllowYawInput = false;
        Debugger.Log(LogTag, "FollowCharacterMode,  ");
        if (!m_applyingActionPoint) StopAnimRoutines();
        LeanTowards(defense ? null : agent);
        SnapToTargetYawFactor = snapToTargetYaw;
        Camera_MoveMask = Target_MoveMask = defense ? Vector3.Zero : Vector3.One;
        RecoverDefaultZoom = !defense && recoverDefaultZoom;
        if (defense)
        {
            StopRoutines(nameof(Lerp_TargetPosBlend));
            TargetPos_BlendFactor = 0;
        }
        else if (TargetPos_BlendFactor < EnoughBlend) BlendTarget(1, BlendSeconds);
    }

    /// <summary>The view of the swipe. The user may zoom and turn it.</summary>
    public void InteractionMode(SceneObject agent)
    {
        Debugger.Log(LogTag, $"Interaction Mode, started by {agent.Name}");
        CurrentMode = CameraMode.INTERACTION;
        StopShotRoutines();
        m_lastAgentActionPoint = null;
        UseCurves = AllowZoomInput = AllowYawInput = true;
        LeanTowards(agent);
        Camera_MoveMask = Target_MoveMask = Vector3.One;
        m_zoomMultiplier = 1;
        RecoverDefaultZoom = false;
        SnapToTargetYawFactor = 0;
        TargetPos_BlendFactor = CameraPos_BlendFactor = 1;
    }

    /// <summary>A shot is framed while the footballer is still on his way. This fits the view to where he really stands.</summary>
    public void SettleOnShot(ActionPoint actionPoint, Agent shooter) => Run(FitViewToShot(actionPoint, shooter.Object));

    IEnumerator<Wait> FitViewToShot(ActionPoint actionPoint, SceneObject shooter)
    {
        // Stopping time saves the view as it is, and would end the zoom's change there.
        yield return Wait.NextFrame;
        if (CurrentMode != CameraMode.INTERACTION) yield break;
        StopAnimRoutines();
        MinZoom = Tuned.CAMERA_ZOOM_SHOOT_MIN;
        SetYaw(CalculateYawTo(shooter.Position, actionPoint.CameraLookAtPosition), SettleSeconds, 0);
        SetZoom(ZoomForShotFrom(shooter.Position), SettleSeconds, 0);
        m_cameraSavedState.BaseYaw = m_cameraSavedState.Yaw = m_targetYaw;
        m_cameraSavedState.CurrentZoom = m_targetZoom;
    }

    void BlendTarget(float to, float time)
    {
        StopRoutines(nameof(Lerp_TargetPosBlend));
        Run(Lerp_TargetPosBlend(TargetPos_BlendFactor, to, time));
    }

    /// <summary>Waits where it is when the ball gets near the picture's edge, and still ends at its aim.</summary>
    IEnumerator<Wait> Lerp_TargetPosBlend(float from, float to, float time)
    {
        var start = Clock.Real;
        var isFrozen = false;
        foreach (var share in Ease(time))
        {
            isFrozen |= !IsInMargin(BallController.Instance.Ball.Object, new(BlendMargin));
            if (!isFrozen) TargetPos_BlendFactor = Mix(from, to, share);
            yield return Wait.NextFrame;
        }
        TargetPos_BlendFactor = to;
        Debugger.Log(LogTag, $"Lerp_TargetPosBlend from: {from}  to: {to} finished after: {Clock.Real - start}secs");
    }

    /// <summary>While a footballer is on his way to an action point: turns to what it wants seen, and takes the zoom of a shot.</summary>
    public void ConfigureActionPoint(
        ActionPoint actionPoint, Agent agent, Vector3? agentNextPoint, float timeTo, bool intercept, bool allowInput, bool first)
    {
        m_applyingActionPoint = true;
        RecoverDefaultZoom = AllowZoomInput = AllowYawInput = false;
        var isSame = actionPoint == m_lastActionPoint && (VuruduCore.IsTraining || agent == m_lastAgentActionPoint);
        if (isSame && Vector3.DistanceSquared(lookFrom, agent.Object.Position) <= SamePlaceSquared || agent.IsDefender) return;
        Debugger.Log(LogTag, $"ConfigureActionPoint...{actionPoint.Id} time to reach:{timeTo}");
        StopAnimRoutines();
        m_lastAgentActionPoint = agent;
        m_lastActionPoint = actionPoint;

        lookFrom = agentNextPoint ?? agent.Object.Position;
        if (timeTo == 0) timeTo = BallController.Instance.TimeToPathEnd + TimeAfterPathEnd;
        var delay = intercept ? InterceptDelayShare * timeTo : 0;
        SetYaw(CalculateYawTo(lookFrom, actionPoint.CameraLookAtPosition), Math.Max(timeTo, ShortestTurn), delay);
        Run(AllowInput(timeTo + delay, allowInput));
        MinZoom = actionPoint.AllowShoot ? Tuned.CAMERA_ZOOM_SHOOT_MIN : Tuned.CAMERA_ZOOM_DEFAULT_MIN;
        if (actionPoint.AllowShoot) SetZoom(ZoomForShotFrom(agent.Object.Position), first ? 0 : timeTo, delay);
    }

    float ZoomForShotFrom(Vector3 place) =>
        Mix(Tuned.CAMERA_ZOOM_SHOOT_NEAR, Tuned.CAMERA_ZOOM_SHOOT_FAR, Vector3.Distance(place, GoalTargetRef.Position) / FarthestShotZoom);

    IEnumerator<Wait> AllowInput(float time, bool allowInput)
    {
        yield return Wait.RealSeconds(time);
        yield return Wait.RealSeconds(InputDelay);
        AllowZoomInput = AllowYawInput = allowInput;
    }

    /// <summary>Frames the next action point from a control point. Where a minigame starts, the view waits for most of the way.</summary>
    public void ConfigureActionPoint(ControlPoint controlPoint, Agent agent, ActionPoint destinationActionPoint, float timeTo)
    {
        if (controlPoint.GetOrNone<MinigameController>() is null) FrameQuietly(destinationActionPoint, agent, agent.TargetPosition, timeTo);
        else Run(ConfigureAfterMinigame(agent, destinationActionPoint, timeTo));
    }

    void FrameQuietly(ActionPoint actionPoint, Agent agent, Vector3 from, float timeTo) =>
        ConfigureActionPoint(actionPoint, agent, from, timeTo, intercept: false, allowInput: false, first: false);

    IEnumerator<Wait> ConfigureAfterMinigame(Agent agent, ActionPoint actionPoint, float timeTo)
    {
        yield return Wait.RealSeconds(timeTo * MinigameWaitShare);
        FrameQuietly(actionPoint, agent, agent.TargetPosition, timeTo * MinigameTurnShare);
    }

    /// <summary>In a drill: frames the action point nearest to the ball.</summary>
    public void FollowTraining(Agent agent)
    {
        var ball = BallController.Instance.CurrentBallPosition();
        var nearest = AIManager.Instance.ActionManager.FindClosestActionPoint(ball);
        if (nearest?.NextPointCollider?.GetOrNone<ActionPoint>() is not { } actionPoint) return;
        Debugger.Log(LogTag, "FOLLOWING TRAINING");
        FrameQuietly(actionPoint, agent, ball, timeTo: 1);
    }

    /// <summary>Another footballer will get the ball: the view leans towards him.</summary>
    public void OnChoosenOne(Agent? choosen)
    {
        if (CurrentMode is not (CameraMode.FOLLOW_BALL or CameraMode.FOLLOW_CHARACTER) || BallController.Instance.IsDone) return;
        if (choosen.OrNone() is not { } receiver) return;
        var goal = 0f;
        if (receiver != m_lastChoosenOne)
        {
            if (!AddReceiver(receiver)) return;
            goal = ReceiverBlend;
        }
        var time = Math.Max(BallController.Instance.TimeToPathEnd, ShortestReceiverBlend);
        Debugger.Log(LogTag, $"OnChoosenOne Lerp_TargetPos in {time}");
        BlendTarget(goal, time);
    }

    /// <summary>He replaces the last one of his side. Whoever is out of the picture or next to the ball is not worth a move.</summary>
    bool AddReceiver(Agent receiver)
    {
        m_lastChoosenOne = receiver;
        var targets = CameraTarget.TargetB ??= [];
        var alreadyInList = targets.Contains(receiver.Object);
        var before = targets.FindLastIndex(target => target.OrNone()?.GetOrNone<Agent>()?.AgentType == receiver.AgentType);
        if (before >= 0) targets.RemoveAt(before);
        Debugger.Log(LogTag, $"New Choosen one, alreadyInList: {alreadyInList}");
        if (alreadyInList || CameraTarget.Target.OrNone() is not { } followed) return false;
        if (!IsInMargin(receiver.Object, new(ReceiverMargin))) return false;
        if (Vector3.Distance(receiver.Object.Position, followed.Position) <= ReceiverDistance) return false;
        targets.Add(receiver.Object);
        return true;
    }
}
