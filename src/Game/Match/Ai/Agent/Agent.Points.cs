namespace Game.Match.Ai;

/// <summary>What he does with the ball at the places that the play has for him.</summary>
public sealed partial class Agent
{
    public void ExecuteActionPoint(ActionPoint actionPoint)
    {
        if (IsInOffside || m_minigameFailed || BallController.Instance.Ball.MovementMode == BallMovementMode.Goal)
        {
            Debugger.LogWarning(LogTag, $"ExecuteActionPoint no ejecutado IsInOffside:{IsInOffside}");
            return;
        }
        ShowLogMsg("ExecuteActionPoint");
        actionPoint.ApplyConfig();
        actionPoint.NotifyMinigame(this);
        actionPoint.NotifyMarkingAgents();
        CurrentAgentShootMode = AgentShootMode.DEFAULT;
        LastExecutedActionPoint = actionPoint;
        TargetSpeed = 0;
        if (VuruduCore.UseTimeStop) StartKick(actionPoint);
        else
        {
            BallController.Instance.InitBallLaunch_NoTimeFreeze(this);
            IgnoreAnimStopTimeEvent = true;
            StopAgent();
        }
        if (actionPoint.ApplyPlayerLookAt) SetRotationDirectly(actionPoint.PlayerLookAt.Position);
        ZVCamera.Instance.ConfigureActionPoint(actionPoint, this, Position, 0, false, true, false);
        AnimateOffCamera(actionPoint.AllowShoot);
        SCEvents.Notify(SCEventTypes.ExecuteActionPoint);
    }

    void StartKick(ActionPoint actionPoint)
    {
        if (actionPoint.IsSpecialShoot) Run(SpecialShoot(m_specialShootDelay));
        else Shoot();
        actionPoint.NotifyDesmarkingAgents();
    }

    /// <summary>A shot shows more of the pitch than a pass.</summary>
    static void AnimateOffCamera(bool isOn)
    {
        if (isOn) AIManager.Instance.EnableOffCameraAnimation();
        else AIManager.Instance.DisableOffCameraAnimation();
    }

    public void ExecuteControlPoint(ControlPoint controlPoint)
    {
        if (IsInOffside)
        {
            Debugger.LogWarning(LogTag, $"ExecuteControlPoint no ejecutado IsInOffside:{IsInOffside}");
            return;
        }
        ShowLogMsg("ExecuteControlPoint");
        controlPoint.NotifyMinigame(this);
        controlPoint.NotifyMarkingAgents();
        controlPoint.NotifyDesmarkingAgents();
        if (controlPoint.Action is { } next) GoOnTo(next, controlPoint);
        LastExecutedControlPoint = controlPoint;
        SCEvents.Notify(SCEventTypes.ExecuteControlPoint);
    }

    void GoOnTo(ActionPoint next, ControlPoint from)
    {
        var target = EntryOf(next)!.Value with { Y = 0 };
        var speed = IsInMinigameMode ? MinigameSpeed : MaxSpeed;
        Move(target, target, speed, true, false);
        var turn = Object.Forward.AngleTo(target - Position);
        if (MathF.Abs(turn) > SCPublicParams.Instance.CHANGE_DIRECTION_MIN_ANGLE) ChangeDirection(turn);
        ZVCamera.Instance.ConfigureActionPoint(from, this, next, Vector3.Distance(Position, target) / speed * 0.5f);
    }
}
