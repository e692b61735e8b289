using BallPoint = Game.Match.Ball.BallController.BallPoint;
using PointType = Game.Match.Ball.BallController.BallPoint.PointType;

namespace Game.Match.Ball;

/// <summary>Tells the footballers where a kicked ball will be and when, up to the place where it comes to rest.</summary>
/// <param name="postBounceTemplate">The unseen ball that bounces ahead of a high pass.</param>
/// <param name="restingHeight">The height of a resting ball's middle.</param>
sealed class FlightForecast(BallFlight flight, Template? postBounceTemplate, float restingHeight)
{
    /// <summary>The curve is sampled from this share of its way on, in these steps.</summary>
    const float FirstShare = 0.1f, ShareStep = 0.05f;
    const int StepsAfterPathEnd = 20, FinalIndexAhead = 10;

    BouncePoint? m_bouncePoint;
    SceneObject? m_ballPostBounceInstance;

    /// <summary>Where the ball should come to rest.</summary>
    public Vector3 FinalBallPosition { get; private set; }
    public BallPostBounce? PostBounce => m_ballPostBounceInstance.OrNone()?.GetOrNone<BallPostBounce>();

    public void FindMarkers() => m_bouncePoint = Scenes.NamedOrNone("PathEnd")?.GetOrNone<BouncePoint>();

    public void ShowMarkers(bool areShown)
    {
        m_bouncePoint?.GetOrNone<Drawable>()?.IsEnabled = areShown;
        m_bouncePoint?.FinalPos?.GetOrNone<Drawable>()?.IsEnabled = areShown;
    }

    /// <summary>Works out and marks where a kick of some length comes to rest, and sends the unseen ball ahead of a high pass.</summary>
    public void CalculateFinalPos(float kickLength, SwipeMode mode)
    {
        // Only the level part of the direction counts: a high ball's last metre points into the ground.
        var onward = (flight.FinalDirection with { Y = 0 }).Unit();
        FinalBallPosition = flight.EndPoint + onward * (flight.IsLow ? RollAfterLow(kickLength) : WayAfterHigh(kickLength));
        m_bouncePoint?.Object.Position = flight.EndPoint;
        m_bouncePoint?.FinalPos?.Position = FinalBallPosition;
        m_ballPostBounceInstance.OrNone()?.Destroy();
        m_ballPostBounceInstance = mode != SwipeMode.Shoot && !flight.IsLow ? postBounceTemplate?.Copy() : null;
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

    /// <summary>Where a footballer may meet the ball: on its curve, at the curve's end, after it, and where it rests.</summary>
    public BallPoint[] GetPathInterestingPoints()
    {
        if (flight.StartPoint == flight.EndPoint || flight.GetPathPoints(FirstShare, 1, ShareStep) is not { } samples) return [];
        var points = new List<BallPoint>();
        var share = FirstShare;
        for (var i = 0; i < samples.Length; i++, share += ShareStep)
        {
            if (!IsPlayable(samples[i])) continue;
            Debugger.Log("AGENT", $"GetPathInterestingPoints: points[{i}]):{samples[i]} - time: {share * flight.Duration}");
            points.Add(new(PointType.PRE_PATH_END, samples[i], share * flight.Duration, i));
        }
        if (IsPlayable(flight.EndPoint)) points.Add(new(PointType.PATH_END, flight.EndPoint, flight.Duration, samples.Length));
        var toRest = AddPointsAfterPathEnd(points, samples.Length + 1);
        if (AIManager.Instance.IsPointInsideField(FinalBallPosition))
            points.Add(new(PointType.FINAL_BALL_POS, FinalBallPosition, toRest + flight.TimeToEnd, samples.Length + FinalIndexAhead));
        return [.. points];
    }

    /// <summary>After the curve the ball slows down evenly until it rests. Returns the seconds that this takes.</summary>
    float AddPointsAfterPathEnd(List<BallPoint> points, int index)
    {
        var way = FinalBallPosition - flight.EndPoint;
        var distance = way.Length();
        var speed = flight.SpeedAfterEnd;
        if (distance == 0) return 0;
        if (speed == 0) return float.PositiveInfinity;
        var direction = way / distance;
        var halfBraking = -speed * speed / (4 * distance);
        var toRest = -speed / (2 * halfBraking);
        var step = toRest / StepsAfterPathEnd;
        for (var time = step; time < toRest; time += step, index++)
        {
            var place = flight.EndPoint + direction * (speed * time + halfBraking * time * time);
            if (!flight.IsLow) place.Y += HeightOfFirstBounce(time);
            if (IsPlayable(place)) points.Add(new(PointType.POST_PATH_END, place, time + flight.Duration, index));
        }
        return toRest;
    }

    /// <summary>Where and when the ball rolls or bounces through an upright plane. Null if it flies that far, or rests before.</summary>
    public BallPoint? PassingAfterFlight(Vector3 onPlane, Vector3 normal)
    {
        var way = FinalBallPosition - flight.EndPoint;
        var share = Vector3.Dot(onPlane - flight.EndPoint, normal) / Vector3.Dot(way, normal);
        if (share is not (> 0 and < 1)) return null;
        var seconds = 2 * way.Length() / flight.SpeedAfterEnd * (1 - MathF.Sqrt(1 - share));
        var height = restingHeight + (flight.IsLow ? 0 : HeightOfFirstBounce(seconds));
        return new(PointType.POST_PATH_END, (flight.EndPoint + way * share) with { Y = height }, flight.Duration + seconds, 0);
    }

    /// <summary>
    /// The ball's height some seconds after it has landed. It is calculated, because a footballer who meets the first bounce
    /// must begin his touch before the unseen ball has measured it.
    /// </summary>
    static float HeightOfFirstBounce(float seconds) =>
        Math.Max(0, (PhysicsWorld.Gravity.Y / 2 * seconds + BallFlight.BounceSpeed) * seconds);

    static bool IsPlayable(Vector3 place) =>
        place.Y <= SCPublicParams.Instance.UNREACHABLE_HEIGHT && AIManager.Instance.IsPointInsideField(place);
}
