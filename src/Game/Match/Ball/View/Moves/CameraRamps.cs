using static Game.Match.Ball.CameraMath;

namespace Game.Match.Ball;

/// <summary>
/// Changes the camera's zoom, direction and blend gradually, in real seconds. Several changes of zoom or direction may run together:
/// all of them head for the value that was asked for last.
/// </summary>
public sealed class CameraRamps : CameraMove
{
    const float ZoomCloseEnough = 0.075f, YawCloseEnough = 0.1f;
    /// <summary>The share of its time at which a zoom jumps to its end.</summary>
    const float ZoomDoneAt = 0.99f;
    /// <summary>A blend pauses once the ball is within this share of the picture from its edge.</summary>
    const float BlendMargin = 0.25f;

    public float m_targetYaw { get; set; }
    public float m_targetZoom { get; set; } = 1;
    /// <summary>The view is on its way to an action point, and a change of mode must not stop that.</summary>
    public bool m_applyingActionPoint { get; set; }

    /// <summary>The delay counts towards the time.</summary>
    public void SetZoom(float zoom, float time, float delay)
    {
        View.AllowZoomInput = false;
        View.ZoomByUser = 0;
        m_targetZoom = Math.Clamp(zoom, View.MinZoom, View.MaxZoom);
        Debugger.Log(LogTag, $"SetZoom to: {m_targetZoom}in {time} seconds.");
        if (time > 0) Run(setZoomOverTime(time, delay));
        else View.CurrentZoom = m_targetZoom;
    }

    /// <summary>The time begins after the delay.</summary>
    public void SetYaw(float yaw, float time, float delay)
    {
        if (!View.Initialized) return;
        Debugger.Log(LogTag, $"SetYaw to: {yaw}in {time} seconds.");
        View.BaseYaw = m_targetYaw = yaw;
        View.SnapToTargetYawFactor = 0;
        if (time > 0) Run(setYawOverTime(time, delay));
        else View.CurrentYaw = yaw;
    }

    public void SetYaw(float yaw)
    {
        View.BaseYaw = View.CurrentYaw = yaw;
        View.SnapToTargetYawFactor = 0;
    }

    /// <summary>Jumps to the end of the turn.</summary>
    public void FinishYaw()
    {
        StopRoutines(nameof(setYawOverTime));
        View.CurrentYaw = m_targetYaw;
    }

    /// <summary>Changes how far the pivot leans to its other targets.</summary>
    public void BlendTarget(float to, float time)
    {
        StopRoutines(nameof(Lerp_TargetPosBlend));
        Run(Lerp_TargetPosBlend(View.TargetPos_BlendFactor, to, time));
    }

    public void ClearBlend()
    {
        StopRoutines(nameof(Lerp_TargetPosBlend));
        View.TargetPos_BlendFactor = 0;
    }

    IEnumerator<Wait> setZoomOverTime(float time, float delay)
    {
        var from = View.CurrentZoom;
        var start = Clock.Real;
        yield return Wait.RealSeconds(delay);
        Debugger.Log(LogTag, $"SetZoomOverOverTime {View.CurrentZoom} -> {m_targetZoom}");
        while ((Clock.Real - start) / time < ZoomDoneAt)
        {
            View.CurrentZoom = Mix(from, m_targetZoom, KMath.EasingInOut_Sin((Clock.Real - start) / time));
            yield return Wait.NextFrame;
        }
        FinishZoom();
        m_applyingActionPoint = false;
    }

    void FinishZoom()
    {
        View.CurrentZoom = m_targetZoom;
        Debugger.Log(LogTag, "SetZoomOverTimeEnd");
        View.AllowZoomInput = true;
    }

    IEnumerator<Wait> setYawOverTime(float time, float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        var from = View.CurrentYaw;
        var start = Clock.Real;
        foreach (var share in Ease(time))
        {
            View.CurrentYaw = MixAngle(from, m_targetYaw, share);
            yield return Wait.NextFrame;
        }
        View.CurrentYaw = m_targetYaw;
        Debugger.Log(LogTag, $"SetYawOverTime to {m_targetYaw} finished after: {Clock.Real - start}secs");
    }

    IEnumerator<Wait> Lerp_TargetPosBlend(float from, float to, float time)
    {
        var start = Clock.Real;
        var isPaused = false;
        foreach (var share in Ease(time))
        {
            isPaused |= !Lens.IsInMargin(View.Camera, BallController.Instance.Ball.Object, BlendMargin);
            if (!isPaused) View.TargetPos_BlendFactor = Mix(from, to, share);
            yield return Wait.NextFrame;
        }
        View.TargetPos_BlendFactor = to;
        Debugger.Log(LogTag, $"Lerp_TargetPosBlend from: {from}  to: {to} finished after: {Clock.Real - start}secs");
    }

    /// <param name="speed">The share of the remaining way that is made in a second.</param>
    public IEnumerator<Wait> setZoomWithSpeed(float speed)
    {
        Debugger.Log(LogTag, $"SetZoomOverTime {View.CurrentZoom} -> {m_targetZoom}");
        do
        {
            View.CurrentZoom = Mix(View.CurrentZoom, m_targetZoom, Clock.RealFrame * speed);
            yield return Wait.NextFrame;
        } while (MathF.Abs(m_targetZoom - View.CurrentZoom) > ZoomCloseEnough);
        FinishZoom();
    }

    /// <inheritdoc cref="setZoomWithSpeed"/>
    public IEnumerator<Wait> setYawWithSpeed(float speed)
    {
        do
        {
            View.CurrentYaw = MixAngle(View.CurrentYaw, m_targetYaw, Clock.RealFrame * speed);
            yield return Wait.NextFrame;
        } while (MathF.Abs(MathF.IEEERemainder(m_targetYaw - View.CurrentYaw, 360)) > YawCloseEnough);
        Debugger.Log(LogTag, "SetYawWithSpeed finished");
    }
}
