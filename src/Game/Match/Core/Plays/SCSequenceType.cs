namespace Game.Match.Core;

/// <summary>How a play runs.</summary>
public enum SCSequenceType
{
    /// <summary>The user swipes.</summary>
    PlayerGamePlay,
    TrainingGamePlay,
    /// <summary>Runs by itself and ends in a goal.</summary>
    GoalCinematic,
    /// <summary>Runs by itself and ends without one.</summary>
    MissedGoalCinematic,
    GoalkeeperSequence,
    Interlude,
    Tutorial,
}
