namespace Game.Match.Ball;

/// <summary>Reads what a swipe aims at: the goal, a team-mate or a place on the pitch.</summary>
public sealed class BallSwipe : Component
{
    /// <summary>A swipe is in progress and may end in a launch.</summary>
    public bool ShootEnabled { get; set; }
    public SwipeMode Mode { get; set; }
    public Vector3 ShootTarget { get; set; }
    public SceneObject? TargetedObject { get; set; }
    /// <summary>Swiping is switched on and off with this component.</summary>
    public BallSwipeTrail m_SwipeTrail { get; set; } = null!;
    public List<Vector3> TouchSwipePoints => m_SwipeTrail.Points;

    public bool OnSwipeBegin() => false;
    public bool OnSwipeUpdate() => false;
    public bool OnSwipeEnd() => false;
    public void Reset() { }
    public void InitSwipe(bool show) { }
}
