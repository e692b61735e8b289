namespace Game.Match.Ball;

/// <summary>What a swipe made of the ball. The numbers travel between two devices in an online match.</summary>
public enum SwipeMode
{
    /// <summary>To a point on the pitch.</summary>
    Default = 0,
    /// <summary>At goal.</summary>
    Shoot = 1,
    /// <summary>To a team-mate.</summary>
    Pass = 2,
}
