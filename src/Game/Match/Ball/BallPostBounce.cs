namespace Game.Match.Ball;

/// <summary>An unseen ball that bounces ahead from the end of a pass while the real one is still in the air.
/// It finds ten places, one every tenth of the flight's time.</summary>
public sealed class BallPostBounce : Component
{
    const string LogTag = "BALL";
    const int PointCount = 10;
    const float BounceSpeed = 4.5f, LowestShown = 0.125f, MarkerSeconds = 5, MarkerSize = 0.2f;

    SceneObject? debugPointsRoot;
    Body body = null!;

    public Vector3[] m_cachedPoints { get; private set; } = [];
    /// <summary>Raised once, when all places are known.</summary>
    public Signal<Vector3[]> OnPointsCachedCallback = new();
    /// <summary>Shows the ball and marks the places.</summary>
    public bool DrawDebug { get; set; }

    protected override void Started()
    {
        body = Get<Body>();
        if (GetOrNone<Drawable>() is { } drawn) drawn.IsEnabled = DrawDebug;
        if (debugPointsRoot is null) debugPointsRoot = Object.Parent!.Add(new SceneObject("DebugRootCachedPoints"));
        else debugPointsRoot.Clear();
        Object.Position = BallController.Instance.PathEndPoint;
        AnticipatedBounce();
    }

    protected override void Destroyed() => debugPointsRoot?.Destroy();

    public void AnticipatedBounce()
    {
        Debugger.Log(LogTag, "Simulamos rebote de pelota post-pathend");
        var ball = BallController.Instance;
        var speed = Vector3.Distance(ball.PathEndPoint, ball.Object.Position) / ball.PathDuration;
        body.Velocity = (ball.GetFinalDirection() * speed) with { Y = BounceSpeed };
        Get<RunOut>().Begin();
        Run(CachePoints(ball.PathDuration));
    }

    public IEnumerator<Wait> CachePoints(float simulationDuration)
    {
        var step = simulationDuration / PointCount;
        m_cachedPoints = new Vector3[PointCount];
        for (var i = 0; i < PointCount; i++)
        {
            m_cachedPoints[i] = Object.Position;
            if (DrawDebug) Mark(i);
            // In beats: ten waits that each end with a frame would add up to far too much on a slow monitor.
            for (var next = Clock.Game + step; Clock.Game < next;) yield return Wait.Beat;
        }
        OnPointsCachedCallback.Raise(m_cachedPoints);
        yield return Wait.GameSeconds(MarkerSeconds);
        debugPointsRoot?.Clear();
    }

    void Mark(int i)
    {
        Debugger.Log(LogTag, $"Cacheamos punto [{i}]: {m_cachedPoints[i]}");
        var marker = debugPointsRoot!.Add(new SceneObject($"Cached_{i}") { Scale = new(MarkerSize) });
        marker.Position = m_cachedPoints[i];
        marker.Add(new Model { Mesh = GetOrNone<Model>()?.Mesh });
    }

    protected override void Step() =>
        Object.Position = KMath.RoundVector3(Object.Position with { Y = Math.Max(Object.Position.Y, LowestShown) }, 3);
}
