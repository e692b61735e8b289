namespace Game.Match.Ball;

/// <summary>What the match camera does now.</summary>
public enum CameraMode
{
    FOLLOW_BALL = 0,
    FOLLOW_SHOOT = 1,
    FOLLOW_CHARACTER = 2,
    /// <summary>The view in which the player swipes.</summary>
    INTERACTION = 3,
    GOAL = 4,
    CELEBRATION = 5,
}
