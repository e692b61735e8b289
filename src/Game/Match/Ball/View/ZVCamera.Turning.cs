namespace Game.Match.Ball;

/// <summary>Zoom and direction, at once or over some time. Several changes may run together: all head for the last aim.</summary>
public sealed partial class ZVCamera
{
    const float ZoomCloseEnough = 0.075f, YawCloseEnough = 0.1f;
    const float ZoomDoneAt = 0.99f;

    float m_targetYaw, m_targetZoom = 1;
    bool m_applyingActionPoint;

    /// <summary>Seconds are real ones. The delay counts towards the time.</summary>
    public void SetZoom(float zoom, float time, float delay)
    {
        AllowZoomInput = false;
        m_targetZoom = Math.Clamp(zoom, MinZoom, MaxZoom);
        Debugger.Log(LogTag, $"SetZoom to: {m_targetZoom}in {time} seconds.");
        if (time > 0) Run(setZoomOverTime(time, delay));
        else CurrentZoom = m_targetZoom;
    }

    /// <summary>Seconds are real ones. The time begins after the delay.</summary>
    public void SetYaw(float yaw, float time, float delay)
    {
        if (!Initialized) return;
        Debugger.Log(LogTag, $"SetYaw to: {yaw}in {time} seconds.");
        BaseYaw = m_targetYaw = yaw;
        SnapToTargetYawFactor = 0;
        if (time > 0) Run(setYawOverTime(time, delay));
        else CurrentYaw = yaw;
    }

    public void SetYaw(float yaw)
    {
        BaseYaw = CurrentYaw = yaw;
        SnapToTargetYawFactor = 0;
    }

    IEnumerator<Wait> setZoomOverTime(float time, float delay)
    {
        var from = CurrentZoom;
        var start = Clock.Real;
        yield return Wait.RealSeconds(delay);
        Debugger.Log(LogTag, $"SetZoomOverOverTime {CurrentZoom} -> {m_targetZoom}");
        while ((Clock.Real - start) / time < ZoomDoneAt)
        {
            CurrentZoom = Mix(from, m_targetZoom, KMath.EasingInOut_Sin((Clock.Real - start) / time));
            yield return Wait.NextFrame;
        }
        CurrentZoom = m_targetZoom;
        Debugger.Log(LogTag, "SetZoomOverTimeEnd");
        m_applyingActionPoint = false;
        AllowZoomInput = true;
    }

    IEnumerator<Wait> setYawOverTime(float time, float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        var from = CurrentYaw;
        var start = Clock.Real;
        foreach (var share in Ease(time))
        {
            CurrentYaw = MixAngle(from, m_targetYaw, share);
            yield return Wait.NextFrame;
        }
        CurrentYaw = m_targetYaw;
        Debugger.Log(LogTag, $"SetYawOverTime to {m_targetYaw} finished after: {Clock.Real - start}secs");
    }

    public IEnumerator<Wait> setZoomWithSpeed(float speed)
    {
        Debugger.Log(LogTag, $"SetZoomOverTime {CurrentZoom} -> {m_targetZoom}");
        do
        {
            CurrentZoom = Mix(CurrentZoom, m_targetZoom, Clock.RealFrame * speed);
            yield return Wait.NextFrame;
        } while (MathF.Abs(m_targetZoom - CurrentZoom) > ZoomCloseEnough);
        CurrentZoom = m_targetZoom;
        Debugger.Log(LogTag, "SetZoomOverTimeEnd");
        AllowZoomInput = true;
    }

    public IEnumerator<Wait> setYawWithSpeed(float speed)
    {
        do
        {
            CurrentYaw = MixAngle(CurrentYaw, m_targetYaw, Clock.RealFrame * speed);
            yield return Wait.NextFrame;
        } while (MathF.Abs(MathF.IEEERemainder(m_targetYaw - CurrentYaw, 360)) > YawCloseEnough);
        Debugger.Log(LogTag, "SetYawWithSpeed finished");
    }

    /// <summary>The direction from one point to another, 0 to 360 degrees. 0 is towards the attacked goal, 90 to the right.</summary>
    public static float CalculateYawTo(Vector3 from, Vector3 to)
    {
        var yaw = float.RadiansToDegrees(MathF.Atan2(to.X - from.X, to.Z - from.Z));
        return yaw < 0 ? yaw + 360 : yaw;
    }

    public float CalculateYawTo(SceneObject t) => CalculateYawTo(CameraTarget.Object.Position, t.Position);
    public static float CalculateYawTo(SceneObject from, SceneObject to) => CalculateYawTo(from.Position, to.Position);

    /// <summary>The same, turned so far that another point comes to the edge of the picture.</summary>
    public float CalculateYawTo(Vector3 from, Vector3 to, Vector3? other)
    {
        if (other is not { } beside) return CalculateYawTo(from, to);
        var width = 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(Camera.FieldOfView / 2)) * Camera.Aspect));
        var side = Vector3.Dot(beside, Vector3.Cross(Vector3.UnitY, from)) < 0 ? -1 : 1;
        var turn = Turn.Towards(to - from) * Turn.Degrees(0, CalculateYawTo(from, beside) - side * width / 2, 0);
        return CalculateYawTo(Vector3.Zero, Vector3.Transform(Vector3.UnitZ, turn));
    }
}
