namespace Game.Match.Ball;

/// <summary>What moves the ball now.</summary>
public enum BallMovementMode
{
    /// <summary>Prepared for a shot, at rest. Contacts are ignored.</summary>
    Init = 0,
    /// <summary>Flies the curve that was swiped.</summary>
    Path = 1,
    /// <summary>Rolls and bounces freely.</summary>
    Free = 2,
    /// <summary>At a footballer's foot.</summary>
    Animation = 3,
    /// <summary>In the net.</summary>
    Goal = 4,
    /// <summary>Lost for the attack.</summary>
    Out = 5,
    /// <summary>In the goalkeeper's hands.</summary>
    GoalKeeper = 6,
}
