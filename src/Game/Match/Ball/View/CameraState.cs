namespace Game.Match.Ball;

public sealed partial class ZVCamera
{
    /// <summary>The part of the camera's settings to which a retry returns. It is copied whole, so a setting that belongs here is never missed.</summary>
    public record struct CameraState
    {
        public float BaseYaw, Yaw, Pitch, SnapToTargetYaw, Speed, CurrentZoom, Height, Target_MovementSmoothTime, Target_LookAtSpeed;
        public float TargetPos_BlendFactor, CameraPos_BlendFactor;
        public Vector3 CameraMovementMask, Target_GlobalOffset, Target_MoveMask;
    }
}
