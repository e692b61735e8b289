using static Game.Match.Ball.CameraMath;

namespace Game.Match.Ball;

/// <summary>Keeps the receiver of a pass in the picture: the view leans towards him, and draws back while he is outside.</summary>
public sealed class ReceiverView : CameraMove
{
    /// <summary>How far the pivot leans towards him, and the real seconds that this takes at least.</summary>
    const float Blend = 0.33f, ShortestBlendSeconds = 1;
    /// <summary>The view does not lean towards a receiver within this many metres of the ball.</summary>
    const float NearBall = 5;
    /// <summary>Shares of the picture, from its edge.</summary>
    const float EdgeMargin = 0.1f, BackwardRoom = 0.3f;
    const float FarthestZoomOut = 1.33f, ZoomOutRate = 0.75f, BackwardSeconds = 0.5f;

    Agent? m_lastChoosenOne;
    float timeRunningBackwards;

    /// <summary>Factor on the camera's distance.</summary>
    public float m_zoomMultiplier { get; private set; } = 1;

    public void ResetZoom() => m_zoomMultiplier = 1;

    public void Forget()
    {
        m_lastChoosenOne = null;
        ResetZoom();
    }

    /// <summary>A footballer was chosen to get the ball. If it is the same one again, the view returns to the ball.</summary>
    public void LeanTowards(Agent? chosen)
    {
        if (View.CurrentMode is not (CameraMode.FOLLOW_BALL or CameraMode.FOLLOW_CHARACTER) || BallController.Instance.IsDone) return;
        if (chosen.OrNone() is not { } receiver) return;
        var isNew = receiver != m_lastChoosenOne;
        if (isNew && !AddReceiver(receiver)) return;
        var time = Math.Max(BallController.Instance.TimeToPathEnd, ShortestBlendSeconds);
        Debugger.Log(LogTag, $"OnChoosenOne Lerp_TargetPos in {time}");
        Get<CameraRamps>().BlendTarget(isNew ? Blend : 0, time);
    }

    /// <summary>He replaces the last target of his side. Returns false if he is outside the picture or next to the ball.</summary>
    bool AddReceiver(Agent receiver)
    {
        m_lastChoosenOne = receiver;
        var targets = View.CameraTarget.TargetB ??= [];
        var alreadyInList = targets.Contains(receiver.Object);
        var before = targets.FindLastIndex(target => target.OrNone()?.GetOrNone<Agent>()?.AgentType == receiver.AgentType);
        if (before >= 0) targets.RemoveAt(before);
        Debugger.Log(LogTag, $"New Choosen one, alreadyInList: {alreadyInList}");
        if (alreadyInList || View.CameraTarget.Target.OrNone() is not { } followed) return false;
        if (!Lens.IsInMargin(View.Camera, receiver.Object, EdgeMargin)) return false;
        if (Vector3.Distance(receiver.Object.Position, followed.Position) <= NearBall) return false;
        targets.Add(receiver.Object);
        return true;
    }

    /// <summary>Draws back by a share of the way while he is outside the picture, and returns while he is in it.</summary>
    public void KeepInPicture(float share)
    {
        var isVisible = m_lastChoosenOne.OrNone() is not { } receiver || Lens.IsInMargin(View.Camera, receiver.Object, margin: 0);
        m_zoomMultiplier = Mix(m_zoomMultiplier, isVisible ? 1 : FarthestZoomOut, share * ZoomOutRate);
    }

    /// <summary>A receiver who runs back for a while no longer draws the view with him, until he nears the picture's edge.</summary>
    public void HoldWhenHeRunsBack()
    {
        if (View.CurrentMode != CameraMode.FOLLOW_CHARACTER || m_lastChoosenOne.OrNone() is not { IsDefender: false } receiver) return;
        timeRunningBackwards += View.updateFreq;
        if (receiver.RigidBody.Velocity.Z >= 0) timeRunningBackwards = 0;
        if (timeRunningBackwards <= BackwardSeconds) return;
        timeRunningBackwards = 0;
        var room = View.CameraTarget.Target is { } followed ? Lens.DistanceToMargin(View.Camera, followed, EdgeMargin) : 0;
        var free = 1 - Math.Clamp(room / BackwardRoom, 0, 1);
        View.Target_MoveMask = View.Target_MoveMask with { Z = free };
        View.Camera_MoveMask = View.Camera_MoveMask with { Z = free };
    }
}
