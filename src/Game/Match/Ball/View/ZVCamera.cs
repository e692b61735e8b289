namespace Game.Match.Ball;

/// <summary>The camera of a play. It stays behind what it follows and moves on while the match stands still.</summary>
public sealed partial class ZVCamera : Component, ISingle
{
    /// <summary>The camera moves only while this is set.</summary>
    public bool Initialized { get; set; }
    public CameraMode CurrentMode { get; set; }
    public bool BlockInput { get; set; }
    public bool AllowZoomInput { get; set; }
    public bool AllowYawInput { get; set; }
    public float CurrentZoom { get; set; } = 1;
    public float CurrentYaw { get; set; } = 1;
    /// <summary>A touch of the ball stops the camera gently.</summary>
    public bool StopOnBallCollision { get; set; } = true;
    public float CorrectedYaw { get; set; }
    public ZVCameraTarget CameraTarget { get; private set; } = null!;

    public void InitSetup(SceneObject? camTarget, Agent? agent, bool ready) { }
    public void SetZoom(float zoom, float time, float delay) { }
    public void SetYaw(float yaw, float time, float delay) { }
    public void SetYaw(float yaw) { }
    public bool IsInMargin(SceneObject target, Vector2 margin) => true;
    public float DistanceToMargin(SceneObject target, Vector2 margin) => 0;
    public bool IsThereAnyAttackAgent(Vector3 pos, Vector3 forward, ActionPoint? ap) => false;
    public void CorrectYaw() { }
    public void OnSaveCameraState() { }
    public void OnRestoreCameraState() { }
    public void TurnOff() { }
    public void TrainingMode() { }
}
