namespace Game.Match.Ball;

/// <summary>The first picture of a play: from behind the ball or a footballer, turned to his first action point.</summary>
public sealed class OpeningView : CameraMove
{
    /// <summary>The view is ready this long before the footballer is at his action point.</summary>
    const float SecondsAhead = 0.1f;

    /// <summary>The first picture is the finished view. Otherwise the camera swings into it.</summary>
    public bool BeginsAtRest { get; set; }

    CameraRamps Ramps => field ??= Get<CameraRamps>();

    /// <param name="isReady">The camera begins to move at once.</param>
    public void Show(SceneObject? followed, Agent? agent, bool isReady)
    {
        View.CameraTarget.OnInit();
        View.TargetPos_BlendFactor = View.CameraPos_BlendFactor = 0;
        View.Target_MoveMask = View.Camera_MoveMask = Vector3.One;
        Ramps.m_targetZoom = View.CurrentZoom = 1;
        View.ZoomByUser = 0;
        View.Height = Tuned.CAMERA_BASE_HEIGHT;
        View.BasePitch = Tuned.CAMERA_BASE_PITCH;
        View.UseCurves = true;
        if (followed is not null) View.CameraTarget.Target = followed;
        PlaceBehind(View.CameraTarget.Target.OrNone());
        View.Initialized = isReady;
        View.CameraTarget.TargetB = [];
        if (agent is not null) FrameFirstActionPoint(agent);
        if (BeginsAtRest) ComeToRest();
    }

    void PlaceBehind(SceneObject? followed)
    {
        if (followed is not null)
        {
            Pivot.Position = (followed.Position + View.Target_GlobalOffset) with { Y = View.Height };
            View.BaseYaw = View.CurrentYaw = Ramps.m_targetYaw = ZVCamera.CalculateYawTo(Vector3.Zero, followed.Forward);
        }
        StandBehindPivot(yaw: 0);
        Debugger.Log(LogTag, $"\tCamera Target Pos: {Pivot.Position}");
        Debugger.Log(LogTag, $"\tCamera Target Rot: {Pivot.Rotation}");
        Debugger.Log(LogTag, $"\tCamera Pos: {Object.Position}");
        Debugger.Log(LogTag, $"\tCamera Rot: {Object.Rotation}");
    }

    void StandBehindPivot(float yaw)
    {
        Pivot.Rotation = Turn.Degrees(View.BasePitch, yaw, 0);
        Object.Position = View.PlaceBehindPivot;
        Object.LookAt(Pivot.Position);
    }

    void FrameFirstActionPoint(Agent agent)
    {
        if (agent.SavedNextPoint?.NextPointCollider?.GetOrNone<ActionPoint>() is not { } actionPoint) return;
        var place = agent.SavedNextPoint.ClosestPointOnBounds;
        var timeTo = Vector3.Distance(agent.Object.Position, place) / agent.MaxSpeed - SecondsAhead;
        View.ConfigureActionPoint(actionPoint, agent, place, timeTo, intercept: false, allowInput: true, first: true);
    }

    void ComeToRest()
    {
        var curves = Get<CameraCurves>();
        Ramps.FinishYaw();
        curves.TakeAtOnce();
        View.Camera.FieldOfView = View.CurrentFov = curves.RestingFov;
        View.CurrentDistance = curves.Distance;
        Pivot.Position = Pivot.Position with { Y = View.Height };
        StandBehindPivot(View.CurrentYaw);
    }
}
