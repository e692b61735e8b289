namespace Game.Testing;

/// <summary>Where a player ends the swipe of a pass. Only the first knows the play; the others see a free team-mate and no more.</summary>
public enum PassHabit
{
    /// <summary>Where the play's author meant the ball to go.</summary>
    Meant,
    /// <summary>On the team-mate's shirt.</summary>
    Body,
    /// <summary>On his boots, or the grass around them.</summary>
    Feet,
    /// <summary>A few strides ahead of him.</summary>
    Space,
    /// <summary>Badly: several metres beside the place that was meant.</summary>
    Astray,
    /// <summary>On the shirt of any team-mate whom he can reach.</summary>
    Anybody,
    /// <summary>On the boots of the opponent nearest to the place that was meant.</summary>
    Opponent,
}
