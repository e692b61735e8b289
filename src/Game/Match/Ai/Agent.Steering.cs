namespace Game.Match.Ai;

/// <summary>How he runs and turns.</summary>
public sealed partial class Agent
{
    /// <summary>The way from where he was to his target, at the last order.</summary>
    public Vector3 Direction { get; private set; }
    public float TargetSpeed { get; private set; }
    public float MaxSpeed { get; private set; }
    public float CurrentSpeed => RigidBody.Velocity.Length();
    public Vector3 CurrentSpeedDir => RigidBody.Velocity is var way && way != default ? Vector3.Normalize(way) : default;

    public void Move(Vector3 targetPosition, Vector3 lookAtPosition, float moveSpeed, bool changeState, bool restrictedByZone) { }
    public void Move(Vector3 targetPosition, SceneObject lookAtTransform, float moveSpeed, bool changeState, bool restrictedByZone) { }
    public void StopAgent() { }
    public void SetSpeed(float value) { }
    public void SetSpeed(float value, Vector3 dir) { }
    public void OverrideSpeed(float value) { }
    public void SetForcedLookAtPosition(Vector3 lookAtpos) { }
    public void SetRotationDirectly(Vector3 lookAtpos) { }
    public void RotateTowards(Vector3 position) { }
    public void ChangeDirection(float angleDiff) { }
    public bool IsValidSpeed(float value) => false;
    public bool IsValidHeight(float value) => false;
    public bool CheckTargetReached(float margen) => false;
    public float TimeToArrive() => 0;
    public float CalculateSpeedToReachBallPoint(BallController.BallPoint ballPoint) => 0;
    public float CalculateSpeedToReachBallPointWithOffset(BallController.BallPoint ballPoint, Vector3 ballPointWithOffset) => 0;
}
