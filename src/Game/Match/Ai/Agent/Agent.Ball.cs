namespace Game.Match.Ai;

/// <summary>How he takes the ball: at the start of a play, and when it comes to him.</summary>
public sealed partial class Agent
{
    const string RewindWarning = "Se está llamando a un evento de animación mientras se rebobina.";
    /// <summary>Metres that a defender runs on with a ball he has won.</summary>
    const float DefenderRun = 5;
    /// <summary>Degrees. A defender who faces his own half this nearly runs straight on.</summary>
    const float StraightOn = 60;
    /// <summary>So long a failure is seen before the play ends.</summary>
    const float SecondsUntilFail = 2;
    /// <summary>The share of the way to his foot that the ball goes in a step while he gathers it: it must not jump there.</summary>
    const float GatheringPull = 0.4f;

    static bool IsReplayPlaying => ReplayMNG.InstanceOrNone is { Playing: true };

    /// <summary>The play begins with him.</summary>
    public void SetAsStartAgent()
    {
        var ball = BallController.Instance;
        ball.Ball.MovementMode = BallMovementMode.Init;
        CurrentActionPoint = ActionsManager.Instance.FindActionPointWhichContainsPoint(Position);
        if (ball.IsInInitPosition || CurrentActionPoint is { IsSpecialShoot: true })
        {
            IHaveTheBall = true;
            SetAgentAsBallOwner();
        }
        if (CurrentActionPoint is { } here)
        {
            SavedNextPoint.NextPointCollider = here.Get<BoxCollider>();
            SavedNextPoint.ClosestPointOnBounds = Position;
        }
        else GoToFirstPoint();

        if (CurrentActionPoint is { IsSpecialShoot: true } setPiece) SetUpSpecialShoot(setPiece);
        else if (!IHaveTheBall) ball.SetBall(ball.Object);
        else
        {
            ball.Object.Position = ball.Ball.Object.Position = Position;
            if (CurrentActionPoint is null) StartDribbling();
        }
    }

    void GoToFirstPoint()
    {
        if (!IHaveTheBall) AIManager.Instance.SetSkipInterceptPostProcessing();
        SavedNextPoint = ActionsManager.Instance.FindClosestPoint(Position);
        var next = SavedNextPoint.ClosestPointOnBounds;
        if (Vector3.Distance(Position, next) > SCPublicParams.Instance.ERROR_FACTOR) Move(next, next, MaxSpeed, true, false);
        CheckAndPreStartFightMinigame();
    }

    void StartDribbling()
    {
        Animator.Fire(SCValues.ANIM_MOVE_WITH_BALL);
        LeadBall(pull: 1);
    }

    /// <summary>From now on the ball is where his movements want it.</summary>
    void LeadBall(float pull) => BallController.Instance.InitAnimationMode(Find("Player:Dummy"), disableCollider: false, pull, this);

    // ---- receiving ----

    /// <summary>He meets a ball that comes to him, at a height.</summary>
    public void BallControl(float height, BallControlMode controlMode)
    {
        try
        {
            var team = AIManager.Instance;
            if (team.SequenceBreak || BallController.Instance.IsDone || team.EnemyGoalkeeper!.GoalKeeperBallOwner) return;
            ShowLogMsg($"BallControl -> height: {height}");
            SetAgentAsBallOwner();
            IgnoreAnimStopTimeEvent = false;
            CurrentAgentStatus = AgentStatus.CONTROLLING;
            m_angleDiff = TurnWithBall;
            ShowControl(height);
            Animator[SCValues.ANIM_HEIGHT] = height;
            Animator[SCValues.ANIM_ANGLE] = m_angleDiff;
            if (controlMode == BallControlMode.CHASING_BALL) Animator.Fire(SCValues.ANIM_CHASING_BALL);
            if (controlMode == BallControlMode.WAITING_BALL) Animator.Fire(SCValues.ANIM_WAITING_BALL);
            Animator.Fire(SCValues.ANIM_BALLCONTROL);
        }
        catch (Exception error) { Report(error, height, controlMode); }
    }

    /// <summary>Degrees that he would turn with a ball taken now. They choose the movement, and so the time to the touch.</summary>
    public float TurnWithBall => Object.Forward.AngleTo(IsDefender ? Directions.Back : WayOn - Position);

    /// <summary>Where he will go on to with the ball.</summary>
    Vector3 WayOn =>
        CurrentActionPoint?.PlayerLookAt.Position ?? EntryOf(CurrentControlPoint?.Action) ?? SavedNextPoint.ClosestPointOnBounds;

    /// <summary>Where he would enter the box of an action point.</summary>
    Vector3? EntryOf(ActionPoint? point) => point?.Get<BoxCollider>().Bounds.ClosestPoint(Position);

    void ShowControl(float height)
    {
        var camera = ZVCamera.Instance;
        var duration = SCValues.GetControlAnimationDuration(height, m_angleDiff);
        if (CurrentActionPoint is not { } here)
        {
            camera.FollowCharacterMode(Object, false, 0, true);
            if (SavedNextPoint is not { ActionPoint: { } next, ClosestPointOnBounds: var entry }) return;
            camera.ConfigureActionPoint(next, this, entry, Vector3.Distance(Position, entry) / MaxSpeed + duration, false, true, false);
        }
        else if (IsAttacker)
        {
            here.ApplyConfig();
            camera.ConfigureActionPoint(here, this, Position, duration, false, true, false);
            ActionPointAtControlStart = here;
        }
    }

    void Report(Exception error, float height, BallControlMode controlMode)
    {
        var team = AIManager.InstanceOrNone;
        var record = new BallControlError(
            height, controlMode, team is null, BallController.InstanceOrNone is null, team is { EnemyGoalkeeper: null },
            CurrentActionPoint is not null, CurrentControlPoint is not null, SavedNextPoint is null);
        KamunoCrashlytics.LogKey(error, "BallControlError", System.Text.Json.JsonSerializer.Serialize(record));
    }

    /// <summary>The foot meets the ball. From now on it stays with him, and he runs on.</summary>
    public void AgentAnimOnBallControl()
    {
        if (IsReplayPlaying)
        {
            Debugger.LogWarning(LogTag, RewindWarning);
            return;
        }
        if (BallController.Instance.IsDone) return;
        Animator.RootMotion = true;
        LeadBall(GatheringPull);
        var target = IsDefender ? Position + DefenderRun * AwayFromGoal : WayOnWithBall;
        if (IsDefender || !IsInOffside) SCEvents.Notify(SCEventTypes.AgentControl);
        Move(target, target, MaxSpeed, false, false);
        Animation();
    }

    Vector3 AwayFromGoal => MathF.Abs(m_angleDiff) < StraightOn ? Object.Forward : Directions.Back;

    Vector3 WayOnWithBall =>
        CurrentActionPoint?.PlayerLookAt.Position
        ?? EntryOf(CurrentControlPoint?.Action)
        ?? SavedNextPoint.NextPointCollider?.Bounds.ClosestPoint(Position)
        ?? Position + Object.Forward;

    /// <summary>The ball is his.</summary>
    public void AgentAnimOnBallControlFinished()
    {
        if (BallController.Instance.IsDone || IsReplayPlaying) return;
        Debugger.Log(LogTag, "AgentAnimOnBallControlFinished");
        IHaveTheBall = true;
        BallController.Instance.BallMovementLerp = 1;
        Animator.RootMotion = false;
        CurrentAgentStatus = AgentStatus.CAN_MOVE;
        CountPass();
        ZVCamera.Instance.FollowCharacterMode(Object, IsDefender, 0, true);
        if (IsInOffside) Offside();
    }

    void CountPass()
    {
        if (IsAttacker && AIManager.Instance.LastAgentWithBall is not null) SequenceMNG.Instance.SequenceResultData.PassesCounter++;
    }

    /// <summary>The play ends because he stood behind the last defender.</summary>
    public void Offside()
    {
        ShowLogMsg("Offside!!");
        StopAgent();
        CurrentAgentStatus = AgentStatus.CELEBRATING;
        Animator[SCValues.ANIM_CVARIATION] = Dice.Whole(1, SCValues.RAGE_COUNT + 1);
        Animator.Fire(SCValues.ANIM_RAGE);
        ReplayMNG.Instance.StopRecordingAll();
        BallController.Instance.Ball.MovementMode = BallMovementMode.Out;
        SCEvents.Notify(SCEventTypes.Offside);
        SequenceMNG.Instance.SequenceFail(SecondsUntilFail);
    }
}
