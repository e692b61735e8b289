namespace Game.Match.Ball;

/// <summary>The start of a play, and what a rewind returns to.</summary>
public sealed partial class ZVCamera
{
    CameraState m_cameraSavedState;
    List<SceneObject?>? Target_targetB;
    float fov;
    bool m_suscribed;

    /// <summary>Cuts to the view behind an object, and frames the action point that the footballer heads for.</summary>
    public void InitSetup(SceneObject? camTarget, Agent? agent, bool ready)
    {
        Debugger.Log(LogTag, "Init camera setup:");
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

        Debugger.Log(LogTag, "Suscripción");
        if (m_suscribed || ReplayMNG.InstanceOrNone is not { } replay) return;
        replay.OnSaveStateAllCallback += OnSaveCameraState;
        replay.OnRestoreStateAllCallback += OnRestoreCameraState;
        m_suscribed = true;
    }

    void PlaceBehind(SceneObject? followed)
    {
        var pivot = CameraTarget.Object;
        if (followed is not null)
        {
            pivot.Position = (followed.Position + Target_GlobalOffset) with { Y = Height };
            BaseYaw = CurrentYaw = CalculateYawTo(Vector3.Zero, followed.Forward);
        }
        pivot.Rotation = Turn.Degrees(BasePitch, 0, 0);
        Object.Position = pivot.Position - pivot.Forward * CurrentDistance;
        Object.LookAt(pivot.Position);
        foreach (var (what, place) in new (string, object)[] { ("Camera Target Pos: ", pivot.Position), ("Camera Target Rot: ", pivot.Rotation), ("Camera Pos: ", Object.Position), ("Camera Rot: ", Object.Rotation) })
            Debugger.Log(LogTag, $"\t{what}{place}");
    }

    void FrameFirstActionPoint(Agent agent)
    {
        if (agent.SavedNextPoint is not { NextPointCollider: { } box } next || box.GetOrNone<ActionPoint>() is not { } actionPoint) return;
        var timeTo = Vector3.Distance(agent.Object.Position, next.ClosestPointOnBounds) / agent.MaxSpeed - 0.1f;
        ConfigureActionPoint(actionPoint, agent, next.ClosestPointOnBounds, timeTo, false, true, true);
    }

    public void OnSaveCameraState()
    {
        Debugger.Log(LogTag, "OnSaveCameraState");
        m_targetZoom = CurrentZoom;
        TakeCurves();
        m_cameraSavedState = new()
        {
            CurrentZoom = CurrentZoom, BaseYaw = BaseYaw, Yaw = m_targetYaw, CameraMovementMask = Camera_MoveMask, SnapToTargetYaw = SnapToTargetYawFactor, Speed = Speed,
            Target_MovementSmoothTime = Target_MovementSmoothTime, Target_LookAtSpeed = Target_LookAtSpeed, Target_GlobalOffset = Target_GlobalOffset, Height = Height,
        };
        Target_targetB = CameraTarget.TargetB;
        Debugger.Log(LogTag, $"Saved Zoom:{m_targetZoom}");
    }

    /// <summary>Pitch, height and field of view as the zoom wants them, without easing.</summary>
    void TakeCurves()
    {
        if (CameraInputZoom.PitchByDistance is { } pitch) BasePitch = pitch.At(CurrentZoom);
        if (CameraInputZoom.HeightByDistance is { } height) Height = height.At(CurrentZoom);
        if (CameraInputZoom.FovByPitch is { } view) fov = BaseFov * view.At(BasePitch);
    }

    public void OnRestoreCameraState()
    {
        Debugger.Log(LogTag, "OnRestoreCameraState");
        TargetPos_BlendFactor = 1;
        CameraPos_BlendFactor = 0;
        m_zoomMultiplier = 1;
        CameraTarget.TargetB = Target_targetB;
        var saved = m_cameraSavedState;
        (Height, BasePitch, BaseYaw, SnapToTargetYawFactor) = (saved.Height, saved.Pitch, saved.BaseYaw, saved.SnapToTargetYaw);
        (Target_MovementSmoothTime, Target_LookAtSpeed, Target_GlobalOffset) = (saved.Target_MovementSmoothTime, saved.Target_LookAtSpeed, saved.Target_GlobalOffset);
        (Speed, Camera_MoveMask, CurrentZoom, CurrentYaw) = (saved.Speed, saved.CameraMovementMask, saved.CurrentZoom, saved.Yaw);
        Target_MoveMask = Vector3.One;
        Camera.FieldOfView = CurrentFov = fov;
        m_lastAgentActionPoint = null;
    }

    /// <summary>A rewind returns to the zoom that the user chose last.</summary>
    public void UpdateSavedZoom()
    {
        m_targetZoom = CurrentZoom;
        TakeCurves();
        if (CameraInputZoom.FovByPitch is not null) CurrentFov = fov;
        m_cameraSavedState.CurrentZoom = CurrentZoom;
        m_cameraSavedState.Pitch = BasePitch;
        m_cameraSavedState.Height = Height;
        m_cameraSavedState.CameraPosition = Object.Position;
        m_cameraSavedState.CameraRotation = Object.Rotation;
    }
}
