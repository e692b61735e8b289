namespace Game.Match.Ball;

/// <summary>A finger dragged sideways turns the view, up to an angle to either side.</summary>
public sealed class ZVCameraUserInput : Component
{
    SceneObject m_touchLancher = null!;
    float startX, currentX, displacementX, angleY;

    public bool InvertControl { get; set; } = true;
    /// <summary>Degrees to each side.</summary>
    public float dragAmount { get; set; } = 30;

    protected override void Started() => m_touchLancher = BallController.Instance.Find("SwipeInitCollider");

    public void DoUpdate()
    {
        if (Touches.First is not { } finger) return;
        var x = finger.Position.X / Window.Size.X * 2 - 1;
        if (finger.Phase == TouchPhase.Ended) Release();
        else if (Touches.All.Count == 1 && !BallController.Instance.WasLastSwipeCancelled) Drag(x, isNew: finger.Phase == TouchPhase.Began);
    }

    void Drag(float x, bool isNew)
    {
        var camera = ZVCamera.Instance;
        currentX = Math.Clamp(x, -1, 1);
        if (isNew) (angleY, startX) = (camera.CurrentYaw, x);
        displacementX = (currentX - startX) * (InvertControl ? -1 : 1);
        camera.CurrentYaw = ClampAngle(angleY + displacementX * dragAmount, camera.BaseYaw - dragAmount, camera.BaseYaw + dragAmount);
    }

    void Release()
    {
        displacementX = 0;
        m_touchLancher.Active = true;
        BallController.Instance.WasLastSwipeCancelled = false;
    }

    /// <summary>Keeps an angle between two others, also where the count of degrees starts anew.</summary>
    public static float ClampAngle(float angle, float min, float max)
    {
        if (min < 0 && max > 0 && !IsBetween(angle, min, max)) { if (!IsBetween(angle -= 360, min, max)) return Nearer(angle, min, max); }
        else if (min > 0 && !IsBetween(angle, min, max) && !IsBetween(angle += 360, min, max)) return Nearer(angle, min, max);
        return Math.Clamp(angle, min, max);
    }

    static bool IsBetween(float angle, float min, float max) => angle >= min && angle <= max;
    static float Nearer(float angle, float min, float max) => Apart(angle, min) < Apart(angle, max) ? min : max;
    static float Apart(float a, float b) => MathF.Abs(MathF.IEEERemainder(a - b, 360));
}
