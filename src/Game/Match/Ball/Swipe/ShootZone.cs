namespace Game.Match.Ball;

/// <summary>The sector on the grass, from the ball towards the goal, in which a swipe may end. Nearer or beside it a swipe is refused.</summary>
public sealed partial class ShootZone : Component
{
    const int Outside = 0, LowShot = 1, HighShot = 2;
    const float HeightAboveGrass = 0.1f;
    /// <summary>Both edges forgive a little.</summary>
    const float InnerTolerance = 0.975f, OuterTolerance = 1.025f;
    const float GoalLine = 45;
    /// <summary>A swipe that got no farther than this has only touched the ball.</summary>
    const float TouchDistance = 0.5f;

    public float MinDist { get; set; } = 10;
    public float MaxDist { get; set; } = 40;
    /// <summary>Degrees, half of them to each side.</summary>
    public float Angle { get; set; } = 60;
    /// <summary>Up to here a swipe makes a low shot.</summary>
    public float LowShootDist { get; set; } = 25;
    public bool UseOutline { get; set; } = true;
    /// <summary>Also says whether the zone has an outer edge.</summary>
    public bool UseLowShoot { get; set; } = true;

    static SCPublicParams Tuned => SCPublicParams.Instance;

    /// <summary>Sets the zone up at the ball. A distance or angle of -1 stands for the usual one.</summary>
    public void Init(SceneObject t, ActionPoint? ap, bool show, bool useLow, float lowDist, float minDist, float maxDist, float angle)
    {
        meshNeedUpdate = true;
        if (minDist == -1) minDist = Tuned.SHOOTZONE_MIN_DEFAULT_DIST;
        if (maxDist == -1) maxDist = Tuned.SHOOTZONE_MAX_DEFAULT_DIST;
        if (angle == -1) angle = Tuned.SHOOTZONE_DEFUALT_ANGLE;
        Debugger.Log("INPUT", $"Shoot Zone Init:{show}| lowDist: {lowDist} | minDist: {minDist} | maxDist: {maxDist}");
        Trail.IsEnabled = true;

        Object.Position = t.Position with { Y = HeightAboveGrass };
        var isAligned = Tuned.SHOOTZONE_CAMERA_ALIGNED && useLow && show && ap is not null;
        var forward = isAligned ? ap!.CameraLookAtPosition - Object.Position : t.Forward;
        Object.Rotation = Turn.Towards(forward with { Y = 0 });
        (MinDist, MaxDist, Angle, LowShootDist) = (minDist, maxDist, angle, lowDist);
        UpdateShootZone(show, useLow);
    }

    static BallSwipeTrail Trail => BallController.Instance.BallSwipe.m_SwipeTrail;

    public void HideShootZone() => UpdateShootZone(false, true);

    /// <summary>Where a point lies: 0 outside the zone, 1 where a low shot reaches, 2 beyond.</summary>
    public int CheckPoint(Vector3 point)
    {
        if (!IsInAngle(point)) return Outside;
        var distance = Vector3.Distance(Object.Position, point);
        return distance < MinDist * InnerTolerance || IsTooFar(distance) ? Outside : ByDistance(distance);
    }

    bool IsInAngle(Vector3 point) => MathF.Abs(KMath.AngleSigned(Object.Forward, (point - Object.Position) with { Y = 0 }, Vector3.UnitY)) <= Angle / 2;
    bool IsTooFar(float distance) => UseLowShoot && distance > MaxDist * OuterTolerance;
    int ByDistance(float distance) => distance <= LowShootDist ? LowShot : HighShot;

    /// <summary>The same for the end of a swipe, which a refusal ends: with a flash of the zone, or quietly when the finger has not left the ball.</summary>
    public int CheckShootPoint(Vector3 point, bool showFeedback, Vector3? forcedPoint)
    {
        if (showFeedback) Trail.IsEnabled = false;
        var (result, distance) = Judge(point, forcedPoint);
        if (result != Outside) return result;
        if (showFeedback)
        {
            if (distance > TouchDistance) stopFeedbackCoroutine = Run(Refuse());
            else
            {
                Trail.IsEnabled = true;
                BallController.Instance.OnTouchSwipeCancelled(false);
            }
        }
        SCEvents.Notify(SCEventTypes.BallSwipeFailed);
        if (forcedPoint is not null) SCEvents.Notify(SCEventTypes.BallSwipeFailedTutorial);
        return Outside;
    }

    (int Result, float Distance) Judge(Vector3 point, Vector3? forcedPoint)
    {
        if (!IsInAngle(point)) return (Outside, 1);
        if (forcedPoint is { } forced) return (Vector3.DistanceSquared(forced, point) <= Tuned.FORCED_SWIPE_THERSHOLD ? LowShot : Outside, 0.67f);
        var distance = Vector3.Distance(Object.Position, point);
        // At the goal line nothing is too near.
        var isTooNear = point.Z < GoalLine && distance < MinDist * InnerTolerance;
        return (isTooNear || IsTooFar(distance) ? Outside : ByDistance(distance), distance);
    }
}
