namespace Game.Match.Ball;

/// <summary>A finger dragged sideways turns the view, up to an angle to either side.</summary>
public sealed class ZVCameraUserInput : Component
{
    /// <summary>Real seconds without an update that a drag survives: while time runs, it is updated only in physics steps.</summary>
    const float LongestGapSeconds = 0.1f;

    SceneObject m_touchLancher = null!;
    float startX, angleY, lastDragTime = float.NegativeInfinity;

    public bool InvertControl { get; set; } = true;
    /// <summary>Degrees to each side.</summary>
    public float dragAmount { get; set; } = 30;

    bool IsDragging => Clock.Real - lastDragTime <= LongestGapSeconds + Clock.RealFrame;

    protected override void Started()
    {
        m_touchLancher = BallController.Instance.Find("SwipeInitCollider");
        BallController.Instance.BallSwipe.Refused += OnSwipeRefused;
    }

    /// <summary>A swipe that missed the ball was not meant to turn the view, so the view turns back.</summary>
    void OnSwipeRefused(SwipeFault fault)
    {
        if (fault == SwipeFault.BesideBall && IsDragging) ZVCamera.Instance.CurrentYaw = angleY;
    }

    public void DoUpdate()
    {
        if (Touches.First is not { } finger) return;
        var x = finger.Position.X / Window.Size.X * 2 - 1;
        if (finger.Phase == TouchPhase.Ended) Release();
        else if (Touches.All.Count == 1 && !BallController.Instance.WasLastSwipeCancelled) Drag(x);
    }

    void Drag(float x)
    {
        var camera = ZVCamera.Instance;
        // A finger that was down before the view could be turned begins its drag here, or the view would jump.
        if (Touches.Began || !IsDragging)
        {
            angleY = camera.CurrentYaw;
            startX = x;
        }
        lastDragTime = Clock.Real;
        var displacementX = (Math.Clamp(x, -1, 1) - startX) * (InvertControl ? -1 : 1);
        camera.CurrentYaw = ClampAngle(angleY + displacementX * dragAmount, camera.BaseYaw - dragAmount, camera.BaseYaw + dragAmount);
    }

    void Release()
    {
        m_touchLancher.Active = true;
        BallController.Instance.WasLastSwipeCancelled = false;
    }

    /// <summary>Keeps an angle between two others, also across the jump from 360 to 0.</summary>
    public static float ClampAngle(float angle, float min, float max)
    {
        var middle = (min + max) / 2;
        return Math.Clamp(middle + MathF.IEEERemainder(angle - middle, 360), min, max);
    }
}
