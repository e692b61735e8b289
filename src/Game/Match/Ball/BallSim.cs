namespace Game.Match.Ball;

/// <summary>The ball itself: a body that is driven along its way or left to itself, and reports what it touches.</summary>
public sealed class BallSim : Component
{
    public static Vector3 LastBallVelocity { get; set; }
    public static Vector3? LastBounceVel { get; set; }
    public static Vector3? LastBouncePos { get; set; }

    public Agent? OwnerAgent { get; set; }
    public BallMovementMode PreviousMovementMode { get; private set; }
    public BallMovementMode MovementMode { get; set { PreviousMovementMode = field; field = value; } }
    public Vector3 velocity;

    public void ResetTrail() { }
    public void SetLastBounceVelAndPosition(Vector3 lastBounceVel, Vector3 lastBouncePos) { }
}
