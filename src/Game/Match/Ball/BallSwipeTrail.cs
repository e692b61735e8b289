namespace Game.Match.Ball;

/// <summary>Follows the finger, keeps its way as points and draws it as a line.</summary>
public sealed class BallSwipeTrail : Component
{
    public List<Vector3> Points { get; } = [];

    public void Clear() { }
}
