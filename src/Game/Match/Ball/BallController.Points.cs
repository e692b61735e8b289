namespace Game.Match.Ball;

/// <summary>Tells the footballers where the ball will be, and when.</summary>
public sealed partial class BallController
{
    const float FirstShare = 0.1f, ShareStep = 0.05f;
    const int StepsAfterPathEnd = 20, FinalIndexAhead = 10;
    /// <summary>How fast a high ball is taken to fall after its flight, in metres a second.</summary>
    const float AssumedFall = 4.8f;

    SceneObject? m_ballPostBounceInstance;

    /// <summary>Where the ball should come to rest.</summary>
    public Vector3 FinalBallPosition { get; set; }

    /// <summary>Works out and marks where a kick comes to rest, and sends an unseen ball ahead of a high pass.</summary>
    public void CalculateFinalPos(Vector3 dir)
    {
        // Along the grass: a high ball's last metre points into the ground, where nobody could meet it.
        var onward = (GetFinalDirection() with { Y = 0 }).Unit();
        FinalBallPosition = PathEndPoint + onward * (m_lowShoot ? RollAfterLow(dir.Length()) : WayAfterHigh(dir.Length()));
        if (m_bouncePoint is not null)
        {
            m_bouncePoint.Object.Position = PathEndPoint;
            if (m_bouncePoint.FinalPos is { } marker) marker.Position = FinalBallPosition;
        }
        m_ballPostBounceInstance.OrNone()?.Destroy();
        m_ballPostBounceInstance = SwipeMode != SwipeMode.Shoot && !m_lowShoot ? ballPostBounce?.Copy() : null;
    }

    static float RollAfterLow(float distance) => 1.05f * distance * distance switch
    {
        <= 7 => 0.75f,
        <= 12 => 0.575f,
        <= 20 => 0.45f,
        _ => 0.35f,
    };

    static float WayAfterHigh(float distance) => distance switch
    {
        <= 20 => distance * 1.2f * KMath.Remap(distance, 12, 35, 1, 0.365f),
        <= 30 => distance * 1.185f * KMath.Remap(distance, 12, 35, 1, 0.375f),
        _ => distance * 1.06f * KMath.Remap(Math.Min(distance, 40), 12, 45, 1, 0.34f),
    };

    /// <summary>Where a footballer may meet the ball: on its way, at the end of the flight, after it, and where it rests.</summary>
    public BallPoint[] GetPathInterestingPoints()
    {
        if (PathStartPoint == PathEndPoint || GetPathPoints(FirstShare, 1, ShareStep) is not { } samples) return [];
        var points = new List<BallPoint>();
        var share = FirstShare;
        for (var i = 0; i < samples.Length; i++, share += ShareStep)
        {
            if (!IsPlayable(samples[i])) continue;
            Debugger.Log("AGENT", $"GetPathInterestingPoints: points[{i}]):{samples[i]} - time: {share * PathDuration}");
            points.Add(new(BallPoint.PointType.PRE_PATH_END, samples[i], share * PathDuration, i));
        }
        if (IsPlayable(PathEndPoint)) points.Add(new(BallPoint.PointType.PATH_END, PathEndPoint, PathDuration, samples.Length));
        var rest = AddPointsAfterPathEnd(points, samples.Length + 1);
        if (AIManager.Instance.IsPointInsideField(FinalBallPosition))
            points.Add(new(BallPoint.PointType.FINAL_BALL_POS, FinalBallPosition, rest + TimeToPathEnd, samples.Length + FinalIndexAhead));
        return [.. points];
    }

    /// <summary>The ball slows down evenly until it rests. Answers the seconds that this takes.</summary>
    float AddPointsAfterPathEnd(List<BallPoint> points, int index)
    {
        var way = FinalBallPosition - PathEndPoint;
        var distance = way.Length();
        var speed = BallVelocityPostPathEnd;
        if (distance == 0) return 0;
        // Without speed it never gets there.
        if (speed == 0) return float.PositiveInfinity;
        var direction = way / distance;
        var halfBraking = -speed * speed / (4 * distance);
        var toRest = -speed / (2 * halfBraking);
        var step = toRest / StepsAfterPathEnd;
        for (var time = step; time < toRest; time += step, index++)
        {
            var place = PathEndPoint + direction * (speed * time + halfBraking * time * time);
            if (!m_lowShoot) place.Y += HeightOfFirstBounce(time);
            if (IsPlayable(place)) points.Add(new(BallPoint.PointType.POST_PATH_END, place, time + PathDuration, index));
        }
        return toRest;
    }

    /// <summary>Where and when the ball rolls or bounces through an upright plane. Nothing if it flies that far, or rests before.</summary>
    public BallPoint? PassingAfterFlight(Vector3 onPlane, Vector3 normal)
    {
        var way = FinalBallPosition - PathEndPoint;
        var share = Vector3.Dot(onPlane - PathEndPoint, normal) / Vector3.Dot(way, normal);
        if (share is not (> 0 and < 1)) return null;
        var seconds = 2 * way.Length() / BallVelocityPostPathEnd * (1 - MathF.Sqrt(1 - share));
        var height = BallPositionOffset.Y + (m_lowShoot ? 0 : HeightOfFirstBounce(seconds));
        return new(BallPoint.PointType.POST_PATH_END, (PathEndPoint + way * share) with { Y = height }, PathDuration + seconds, 0);
    }

    /// <summary>Who meets it this early must begin his touch before the unseen ball ahead has told how high it is.</summary>
    static float HeightOfFirstBounce(float seconds) =>
        Math.Max(0, (PhysicsWorld.Gravity.Y / 2 * seconds - FallAtPathEnd) * seconds);

    static bool IsPlayable(Vector3 place) => place.Y <= Tuned.UNREACHABLE_HEIGHT && AIManager.Instance.IsPointInsideField(place);

    /// <summary>Places on the flight's curve, evenly spaced along the straight line below it.</summary>
    public Vector3[]? GetPathPoints(float pathProportionStart, float pathProportionEnd, float step)
    {
        const string tag = "AGENT";
        Debugger.Log(tag, $"GetPathPoints: pathProportionStart:{pathProportionStart} - pathProportionEnd:{pathProportionEnd}");
        if (PathStartPoint == PathEndPoint) return [];
        if (pathProportionStart >= pathProportionEnd)
        {
            Debugger.LogError(tag, "GetPathPoints: pathProportionEnd es menor o igual que pathProportionStart");
            return null;
        }
        var samples = new List<Vector3>();
        var share = pathProportionStart;
        do
        {
            samples.Add(Vector3.Lerp(PathStartPoint, PathEndPoint, Math.Clamp(share, 0, 1)));
            share += step;
        } while (share < pathProportionEnd);
        return GetClosestPointsFromCurve([.. samples]);
    }

    public Vector3[] GetClosestPointsFromCurve(Vector3[] p_vPos) => [.. p_vPos.Select(GetClosestPointFromCurve)];
    public Vector3 GetClosestPointFromCurve(Vector3 p_vPos) => m_ballCurve?.ClosestPoint(p_vPos) ?? p_vPos;
    /// <summary>How far the ball flies until it is nearest to a point.</summary>
    public float GetIntersectionLength(Vector3 p_vPos) => m_ballCurve?.LengthToClosest(p_vPos) ?? 0;

    /// <summary>The direction of the flight's last metre.</summary>
    public Vector3 GetFinalDirection()
    {
        if (m_ballCurve is null) return Object.Forward;
        var last = m_ballCurve.PointAt(m_ballCurve.Length) - m_ballCurve.PointAt(m_ballCurve.Length - 1);
        return last == Vector3.Zero ? Object.Forward : Vector3.Normalize(last);
    }

    /// <summary>Metres a second along the curve.</summary>
    public float BallVelocity => (BallTarget.PathMover.Path?.Length ?? 0) / PathDuration;

    /// <summary>An estimate of the ball's speed just after its flight.</summary>
    public float BallVelocityPostPathEnd
    {
        get
        {
            var straight = Vector3.Distance(PathEndPoint, Object.Position) / (PathDuration - Clock.StepLength);
            var after = GetFinalDirection() * straight;
            return (after with { Y = m_lowShoot ? 0 : -AssumedFall }).Length();
        }
    }

    /// <summary>Where the ball is heading while it flies, and where it is otherwise.</summary>
    public Vector3 GetRelevantBallPosition() => Ball.MovementMode == BallMovementMode.Path ? PathTargetPoint : CurrentBallPosition();
    public BallPostBounce? GetPostBounceInstance() => m_ballPostBounceInstance.OrNone()?.GetOrNone<BallPostBounce>();
    public Vector3? FirstBouncePosition() => m_firstBouncePosition;

    /// <summary>For looking into a flight: a second ball flies the way again.</summary>
    public void MoveDummyAlongPath()
    {
        if (m_ballCurve is null) return;
        Run(DummyBallTargetPosition(PathDuration));
        BallTarget.InitPath(m_ballCurve);
    }

    IEnumerator<Wait> DummyBallTargetPosition(float time)
    {
        var body = Object.Find<Body>("../BallDummy");
        body.Motion = BodyMotion.Kinematic;
        for (var start = Clock.Game; Clock.Game - start < time;)
        {
            body.Object.Position = BallTarget.Object.Position;
            yield return Engine.Wait.NextFrame;
        }
        body.Motion = BodyMotion.Dynamic;
        body.Velocity = BallSim.LastBallVelocity;
    }
}
