namespace Game.Match.Flow;

/// <summary>Follows and draws a swipe that may begin anywhere. One that winds too much does not count.</summary>
public sealed class SwipeTrail : Component
{
    public enum SwipeState { Idle = 0, Swiping = 1, Finished = 2 }

    /// <summary>Metres behind the camera's nearest plane at which the finger's points lie.</summary>
    const float Depth = 2;
    /// <summary>A swipe must be shorter than this many times the straight way between its ends.</summary>
    const float MostWinding = 2;

    readonly List<Vector3> m_swipePoints = [];
    /// <summary>The kept points, and after them those that are still too near to be kept.</summary>
    readonly List<Vector3> m_inBetweenSwipePoints = [];
    SwipeState m_currentSwipeState;
    bool m_validSwipe;

    public Signal OnSwipeBegin = new(), OnSwipeMove = new(), OnSwipeFinished = new();

    public Camera CameraRef { get; set; } = null!;
    public SwipeLine LineRenderer { get; set; } = null!;
    /// <summary>Metres between two kept points, at least.</summary>
    public float Threshold { get; set; } = 0.1f;
    /// <summary>Rounds of smoothing of the drawn line.</summary>
    public int Iterations { get; set; } = 1;

    public IReadOnlyList<Vector3> SwipePoints => m_swipePoints;
    public float SwipeLength { get; private set; }
    /// <summary>Where the finger is, or was lifted. The last kept point can be a good way behind it.</summary>
    public Vector3 LastPoint => m_inBetweenSwipePoints[^1];

    public static bool CheckValidSwipe(IReadOnlyList<Vector3> points, float length) =>
        points.Count >= 2 && length < MostWinding * Vector3.Distance(points[0], points[^1]);

    protected override void Frame()
    {
        if (m_currentSwipeState == SwipeState.Finished) Finish();
        else if (Touches.First is not { } touch) return;
        else if (m_currentSwipeState == SwipeState.Swiping) Follow(touch);
        else if (touch.Phase == TouchPhase.Began) Begin(touch);
    }

    void Begin(Touch touch)
    {
        Keep(CameraRef.PointUnder(touch.Position, CameraRef.Near + Depth));
        m_currentSwipeState = SwipeState.Swiping;
        OnSwipeBegin.Raise();
    }

    /// <summary>A quick mouse has come far in the frame in which it is let go, so that frame counts too.</summary>
    void Follow(Touch touch)
    {
        var point = CameraRef.PointUnder(touch.Position, CameraRef.Near + Depth);
        if (Vector3.Distance(point, m_swipePoints[^1]) >= Threshold) Keep(point);
        else m_inBetweenSwipePoints.Add(point);
        OnSwipeMove.Raise();
        if (touch.Phase == TouchPhase.Ended) m_currentSwipeState = SwipeState.Finished;
        if (m_swipePoints.Count < 2) return;
        m_validSwipe = CheckValidSwipe(m_swipePoints, SwipeLength);
        if (m_validSwipe) DrawLine(KMath.SubdivideChaikin([.. m_inBetweenSwipePoints], Iterations));
        else m_currentSwipeState = SwipeState.Finished;
    }

    void Keep(Vector3 point)
    {
        if (m_swipePoints.Count > 0) SwipeLength += Vector3.Distance(point, m_swipePoints[^1]);
        m_swipePoints.Add(point);
        m_inBetweenSwipePoints.Clear();
        m_inBetweenSwipePoints.AddRange(m_swipePoints);
    }

    void Finish()
    {
        if (m_validSwipe) OnSwipeFinished.Raise();
        Clear();
        m_currentSwipeState = SwipeState.Idle;
    }

    public void DrawLine(List<Vector3> points) => LineRenderer.Show(points);

    public void Clear()
    {
        if (m_swipePoints.Count > 1) LineRenderer.End();
        m_swipePoints.Clear();
        m_inBetweenSwipePoints.Clear();
        SwipeLength = 0;
        m_validSwipe = false;
    }
}
