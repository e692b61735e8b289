namespace Game.Testing;

/// <summary>Where a player ends the swipe of a shot.</summary>
public enum ShotHabit
{
    /// <summary>In the corner that the goalkeeper has left more open.</summary>
    Corner,
    /// <summary>In the same corner, but rather high, and as close to the post as a mouse dares.</summary>
    Edge,
    /// <summary>Near either post, wherever the goalkeeper stands.</summary>
    Post,
    /// <summary>Anywhere between the posts.</summary>
    Anywhere,
    /// <summary>On the grass some metres before the line, so that the ball rolls towards a corner.</summary>
    Rolled,
}
