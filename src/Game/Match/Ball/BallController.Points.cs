namespace Game.Match.Ball;

/// <summary>Tells the footballers where the ball will be, and when.</summary>
public sealed partial class BallController
{
    public BallPoint[] GetPathInterestingPoints() => [];
    public Vector3[]? GetPathPoints(float pathProportionStart, float pathProportionEnd, float step) => [];
    public Vector3[] GetClosestPointsFromCurve(Vector3[] p_vPos) => p_vPos;
    public Vector3 GetClosestPointFromCurve(Vector3 p_vPos) => p_vPos;
    public float GetIntersectionLength(Vector3 p_vPos) => 0;
    public Vector3 GetFinalDirection() => Vector3.UnitZ;
    public Vector3 GetRelevantBallPosition() => CurrentBallPosition();
    public BallPostBounce? GetPostBounceInstance() => null;
    public Vector3? FirstBouncePosition() => null;
}
