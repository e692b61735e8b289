namespace Game.Match.Ball;

/// <summary>The invisible point that the ball is drawn to: it runs along the flight's curve, or follows a foot or a hand.</summary>
public sealed class BallTarget : Component
{
    /// <summary>Seconds of the current flight.</summary>
    public float PathDuration { get; set; } = 1;

    public void InitFollow(SceneObject target) { }
    public void SetBallPosition(Vector3 target) { }
    public void StopFollow() { }
    public void ResetPath() { }
}
