namespace Game.Match.Ball;

/// <summary>The start of a play, and what a rewind returns to.</summary>
public sealed partial class ZVCamera
{
    /// <summary>The view is ready this long before the first footballer is at his action point.</summary>
    const float SecondsAhead = 0.1f;

    CameraState m_cameraSavedState;
    List<SceneObject?>? Target_targetB;
    float fov;
    bool m_suscribed;

    /// <summary>A play's first picture is the finished view. Otherwise the camera swings into it.</summary>
    public bool BeginsAtRest { get; set; }

    /// <summary>Cuts to the view behind an object, and frames the action point that the footballer heads for.</summary>
    public void InitSetup(SceneObject? camTarget, Agent? agent, bool ready)
    {
        Debugger.Log(LogTag, "Init camera setup:");
        ForgetLastPlay();
        Camera.IsEnabled = true;
        CameraAutoplay1?.Object.Active = false;
        CameraTarget.OnInit();
        TargetPos_BlendFactor = CameraPos_BlendFactor = 0;
        Target_MoveMask = Camera_MoveMask = Vector3.One;
        m_targetZoom = CurrentZoom = 1;
        Height = Tuned.CAMERA_BASE_HEIGHT;
        BasePitch = Tuned.CAMERA_BASE_PITCH;
        UseCurves = true;
        if (camTarget is not null) CameraTarget.Target = camTarget;
        PlaceBehind(CameraTarget.Target.OrNone());
        Initialized = ready;
        CameraTarget.TargetB = [];
        if (agent is not null) FrameFirstActionPoint(agent);
        if (BeginsAtRest) ComeToRest();

        Debugger.Log(LogTag, "Suscripción");
        if (m_suscribed) return;
        ReplayMNG.Instance.OnSaveStateAllCallback += OnSaveCameraState;
        ReplayMNG.Instance.OnRestoreStateAllCallback += OnRestoreCameraState;
        m_suscribed = true;
    }

    void ForgetLastPlay()
    {
        StopAnimRoutines();
        StopShotRoutines();
        StopRewindFX();
        CurrentMode = CameraMode.FOLLOW_BALL;
        m_applyingActionPoint = false;
        m_lastChoosenOne = null;
        m_zoomMultiplier = 1;
    }

    void PlaceBehind(SceneObject? followed)
    {
        var pivot = CameraTarget.Object;
        if (followed is not null)
        {
            pivot.Position = (followed.Position + Target_GlobalOffset) with { Y = Height };
            BaseYaw = CurrentYaw = m_targetYaw = CalculateYawTo(Vector3.Zero, followed.Forward);
        }
        pivot.Rotation = Turn.Degrees(BasePitch, 0, 0);
        StandBehindPivot();
        Debugger.Log(LogTag, $"\tCamera Target Pos: {pivot.Position}");
        Debugger.Log(LogTag, $"\tCamera Target Rot: {pivot.Rotation}");
        Debugger.Log(LogTag, $"\tCamera Pos: {Object.Position}");
        Debugger.Log(LogTag, $"\tCamera Rot: {Object.Rotation}");
    }

    void StandBehindPivot()
    {
        var pivot = CameraTarget.Object;
        Object.Position = pivot.Position - pivot.Forward * CurrentDistance;
        Object.LookAt(pivot.Position);
    }

    void ComeToRest()
    {
        StopRoutines(nameof(setYawOverTime));
        TakeCurves();
        Camera.FieldOfView = CurrentFov = fov;
        CurrentYaw = m_targetYaw;
        CurrentDistance = BaseDistance * CurrentZoom;
        var pivot = CameraTarget.Object;
        pivot.Position = pivot.Position with { Y = Height };
        pivot.Rotation = Turn.Degrees(BasePitch, CurrentYaw, 0);
        StandBehindPivot();
    }

    void FrameFirstActionPoint(Agent agent)
    {
        if (agent.SavedNextPoint?.NextPointCollider?.GetOrNone<ActionPoint>() is not { } actionPoint) return;
        var place = agent.SavedNextPoint.ClosestPointOnBounds;
        var timeTo = Vector3.Distance(agent.Object.Position, place) / agent.MaxSpeed - SecondsAhead;
        ConfigureActionPoint(actionPoint, agent, place, timeTo, intercept: false, allowInput: true, first: true);
    }

    public void OnSaveCameraState()
    {
        Debugger.Log(LogTag, "OnSaveCameraState");
        m_targetZoom = CurrentZoom;
        TakeCurves();
        m_cameraSavedState = new()
        {
            CurrentZoom = CurrentZoom,
            BaseYaw = BaseYaw,
            Yaw = m_targetYaw,
            Height = Height,
            Speed = Speed,
            CameraMovementMask = Camera_MoveMask,
            SnapToTargetYaw = SnapToTargetYawFactor,
            Target_MovementSmoothTime = Target_MovementSmoothTime,
            Target_LookAtSpeed = Target_LookAtSpeed,
            Target_GlobalOffset = Target_GlobalOffset,
        };
        Target_targetB = CameraTarget.TargetB;
        Debugger.Log(LogTag, $"Saved Zoom:{m_targetZoom}");
    }

    /// <summary>Pitch, height and field of view as the zoom wants them, without easing.</summary>
    void TakeCurves()
    {
        if (IsDuelOn)
        {
            TakeDuelView();
            return;
        }
        if (CameraInputZoom.PitchByDistance is { } pitch) BasePitch = pitch.At(CurrentZoom);
        if (CameraInputZoom.HeightByDistance is { } height) Height = height.At(CurrentZoom);
        fov = FovByCurves();
    }

    public void OnRestoreCameraState()
    {
        Debugger.Log(LogTag, "OnRestoreCameraState");
        StopShotRoutines();
        TargetPos_BlendFactor = 1;
        CameraPos_BlendFactor = 0;
        m_zoomMultiplier = 1;
        CameraTarget.TargetB = Target_targetB;
        var saved = m_cameraSavedState;
        Height = saved.Height;
        BasePitch = saved.Pitch;
        BaseYaw = saved.BaseYaw;
        CurrentYaw = saved.Yaw;
        CurrentZoom = saved.CurrentZoom;
        Speed = saved.Speed;
        Camera_MoveMask = saved.CameraMovementMask;
        SnapToTargetYawFactor = saved.SnapToTargetYaw;
        Target_MovementSmoothTime = saved.Target_MovementSmoothTime;
        Target_LookAtSpeed = saved.Target_LookAtSpeed;
        Target_GlobalOffset = saved.Target_GlobalOffset;
        Target_MoveMask = Vector3.One;
        Camera.FieldOfView = CurrentFov = fov;
        m_lastAgentActionPoint = null;
    }

    /// <summary>A rewind returns to the zoom that the user chose last.</summary>
    public void UpdateSavedZoom()
    {
        m_targetZoom = CurrentZoom;
        TakeCurves();
        CurrentFov = fov;
        m_cameraSavedState.CurrentZoom = CurrentZoom;
        m_cameraSavedState.Pitch = BasePitch;
        m_cameraSavedState.Height = Height;
        m_cameraSavedState.CameraPosition = Object.Position;
        m_cameraSavedState.CameraRotation = Object.Rotation;
    }
}
