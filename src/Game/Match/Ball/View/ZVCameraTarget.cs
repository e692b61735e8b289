namespace Game.Match.Ball;

/// <summary>What the match camera looks at. It follows one object, leans towards others, and carries the view's direction.</summary>
public sealed class ZVCameraTarget : Component
{
    ZVCamera Camera = null!;

    public SceneObject? Target { get; set; }
    public SceneObject? SavedTransform { get; private set; }
    /// <summary>What the view leans towards: the point half way between the last two of the list, or its only one.</summary>
    public List<SceneObject?>? TargetB { get; set; } = [];
    /// <summary>The pivot keeps the camera's height, however high the followed one is.</summary>
    public bool FixedHeight { get; set; } = true;

    protected override void Started()
    {
        Camera = ZVCamera.Instance;
        var replay = ReplayMNG.Instance;
        replay.OnSaveStateAllCallback += OnSaveCameraTargetState;
        replay.OnRestoreStateAllCallback += OnRestoreCameraTargetState;
    }

    public void OnInit() => TargetB = null;
    public void OnSaveCameraTargetState() => SavedTransform = Target;
    public void OnRestoreCameraTargetState() => Target = SavedTransform;

    /// <summary>From now on the view leans towards this object alone, or towards nothing.</summary>
    public void LeanTowards(SceneObject? target)
    {
        TargetB ??= [];
        TargetB.Clear();
        if (target is not null) TargetB.Add(target);
    }

    /// <summary>Runs before each of the camera's own updates.</summary>
    public void DoUpdate()
    {
        if (!Camera.Initialized || Target.OrNone() is not { } followed) return;
        TargetB ??= [];
        var targetPos = followed.Position + Camera.Target_GlobalOffset;
        var yaw = ZVCamera.CalculateYawTo(Vector3.Zero, followed.Forward);
        if (TargetB.Count > 0)
        {
            targetPos = Vector3.Lerp(targetPos, BlendPoint(TargetB), Math.Clamp(Camera.TargetPos_BlendFactor, 0, 1));
            yaw = ZVCamera.CalculateYawTo(Camera.Object.Position, targetPos);
        }
        targetPos.Y = FixedHeight ? Camera.Height : targetPos.Y + Camera.Height;
        var free = Vector3.Clamp(Camera.Target_MoveMask, Vector3.Zero, Vector3.One);
        var share = Math.Min(1, Camera.updateFreq * Camera.Target_LookAtSpeed);
        Object.Position += (targetPos - Object.Position) * free * share;

        Camera.CurrentYaw = CameraMath.MixAngle(Camera.CurrentYaw, yaw, Camera.SnapToTargetYawFactor);
        Object.Rotation = Quaternion.Slerp(Object.Rotation, Turn.Degrees(Camera.BasePitch, Camera.CurrentYaw, 0), share);
    }

    /// <summary>Half way between the last two targets. A destroyed target counts as the middle of the pitch.</summary>
    static Vector3 BlendPoint(List<SceneObject?> targets) =>
        targets.Count == 1 ? PlaceOf(targets[0]) : (PlaceOf(targets[^1]) + PlaceOf(targets[^2])) / 2;

    static Vector3 PlaceOf(SceneObject? target) => target.OrNone()?.Position ?? Vector3.Zero;
}
