namespace Game.Match.Ball;

public sealed partial class ZVCamera
{
    /// <summary>What the camera returns to when a play is rewound.</summary>
    public struct CameraState
    {
        public float BaseYaw, Yaw, Pitch, SnapToTargetYaw, Speed, CurrentZoom, Height, Target_MovementSmoothTime, Target_LookAtSpeed;
        public Vector3 CameraPosition, CameraMovementMask, Target_GlobalOffset, Target_MoveMask;
        public Quaternion CameraRotation;
    }
}
