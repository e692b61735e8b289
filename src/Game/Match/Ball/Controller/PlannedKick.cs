namespace Game.Match.Ball;

/// <summary>A kick before its curve is made.</summary>
/// <param name="IsLow">The ball rolls along the grass.</param>
/// <param name="IsBad">It was aimed at goal from a place where shooting is not allowed, and will miss.</param>
record struct PlannedKick(Vector3 Start, Vector3 Target, SwipeMode Mode, bool IsLow = false, bool IsBad = false);
