namespace Game.Match.Ball;

/// <summary>An unseen ball that runs ahead and finds out where the real one will go after its flight.</summary>
public sealed class BallPostBounce : Component
{
    /// <summary>Ten places over one flight's time, raised once when all are known.</summary>
    public Signal<Vector3[]> OnPointsCachedCallback = new();
}
