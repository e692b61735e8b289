namespace Game.Match.Ball;

/// <summary>Makes the curve that a shot or a pass flies: from the boot over a raised middle, which the swipe's bend pushes aside,
/// to the target. There is only one curve object: making a new curve overwrites the last one.</summary>
public sealed partial class BallCurves : Component
{
    /// <summary>Height of a rolling ball's middle.</summary>
    const float ZERO_Y = 0.125f;
    const float CrossingTension = 0.58f, CrossingRise = 5.4f, CrossingShift = -0.05f, Tension = 0.8f;
    const float CrossingLift = 0.45f, PassLift = 0.5f, DefaultLift = 0.8f;
    const float HeaderLift = 0.15f, HeaderLength = 20, HeaderReach = 6, HeaderShortening = 0.65f;
    const float TailFactor = 0.4f, TailRise = 1.4f;

    /// <summary>The middle rises by the distance divided by this.</summary>
    public float LengthHighDenominator { get; set; } = 8.5f;
    /// <summary>Where on the way the middle lies, 0 to 1.</summary>
    public float MidPointBase { get; set; } = 0.55f;
    /// <summary>How much of the rise a shot takes, 0 to 1.</summary>
    public float ParabolicBase { get; set; } = 0.5f;
    /// <summary>A free kick aimed below this height is not lifted above it: a ball into the top corner must not end on the bar.</summary>
    public float HighestFreeKick { get; set; } = float.PositiveInfinity;

    float m_maxEffectDistance, m_effectDirection;
    SceneObject? m_ballCurveObject;

    /// <summary>How far the middle is pushed aside, in metres.</summary>
    public float MaxEffectDistance => m_maxEffectDistance;
    /// <summary>The side to which the middle is pushed. Only the sign counts: positive is to the right of the kicker.</summary>
    public float EffectDirection => m_effectDirection;

    /// <summary>Forgets the bend of the last shot.</summary>
    public void Init() => m_maxEffectDistance = m_effectDirection = 0;

    /// <summary>The curve for a swipe, with the bend that the finger drew.</summary>
    public BezierPath CreateCurve(
        Vector3 vCurveStart, Vector3 vCurveEnd, SwipeMode swipeMode, Agent? shootingAgent, bool low, bool freekick)
    {
        var distance = FlatDistance(vCurveStart, vCurveEnd);
        var isCrossing = IsCrossing(swipeMode, shootingAgent);
        var shootMode = shootingAgent.OrNone()?.CurrentAgentShootMode ?? Agent.AgentShootMode.DEFAULT;
        var lift = shootMode switch
        {
            Agent.AgentShootMode.CHILENA_SHOOT => HeadLift(vCurveEnd, distance),
            Agent.AgentShootMode.HEAD_SHOOT => HeadLift(vCurveEnd, distance + HeaderReach),
            _ => Lift(swipeMode, isCrossing),
        };
        if (shootMode == Agent.AgentShootMode.HEAD_SHOOT) vCurveEnd = Shorten(vCurveStart, vCurveEnd, distance);
        CalculateEffect(vCurveStart, vCurveEnd, low, headshoot: shootMode != Agent.AgentShootMode.DEFAULT);

        var shift = isCrossing ? CrossingShift : 0;
        if (freekick && !low)
        {
            var kicks = FreeKickSkill;
            shift = KMath.Remap(kicks, 0, 1, 0.05f, -0.15f);
            vCurveEnd.Y = LiftFreeKick(vCurveEnd.Y, KMath.Remap(kicks, 0, 1, 0.33f, 0));
            lift -= KMath.Remap(kicks, 0, 1, 0.125f, 0);
        }
        return Build(vCurveStart, vCurveEnd, low, isCrossing, lift, shift, swipeMode);
    }

    /// <summary>The curve for a known bend: a shot from the other device, or one that the play's author drew.
    /// Its free kicks are shaped a little differently, and a pass ends at its target, not beyond it.</summary>
    public BezierPath CreateCurveWithEffectAndMaxEffectDistance(Vector3 vCurveStart, Vector3 vCurveEnd, SwipeMode swipeMode,
        Agent? shootingAgent, bool low, bool freekick, float effectDirection, float maxEffectDistance)
    {
        var distance = FlatDistance(vCurveStart, vCurveEnd);
        var isCrossing = IsCrossing(swipeMode, shootingAgent);
        var isHeader = shootingAgent.OrNone() is { CurrentAgentShootMode: Agent.AgentShootMode.HEAD_SHOOT };
        var lift = isHeader ? HeadLift(vCurveEnd, distance + HeaderReach) : Lift(swipeMode, isCrossing);
        if (isHeader) vCurveEnd = Shorten(vCurveStart, vCurveEnd, distance);
        m_maxEffectDistance = maxEffectDistance;
        m_effectDirection = effectDirection;
        if (low)
        {
            vCurveStart.Y = Math.Max(vCurveStart.Y, ZERO_Y);
            vCurveEnd.Y = Math.Max(vCurveEnd.Y, ZERO_Y);
        }

        var shift = isCrossing ? CrossingShift : 0;
        if (freekick)
        {
            var kicks = FreeKickSkill;
            shift = KMath.Remap(kicks, 0, 1, 0, -0.2f);
            if (!low)
            {
                vCurveEnd.Y = LiftFreeKick(vCurveEnd.Y, KMath.Remap(kicks, 0, 1, 0.2f, 0));
                lift += KMath.Remap(kicks, 0, 1, 0, 0.25f);
            }
        }
        return Build(vCurveStart, vCurveEnd, low, isCrossing, lift, shift, SwipeMode.Default);
    }

    BezierPath Build(Vector3 start, Vector3 end, bool low, bool isCrossing, float lift, float shift, SwipeMode mode) => isCrossing
        ? ShootCurveBuild(start, end, low, CrossingTension, lift, shift, CrossingRise, mode)
        : ShootCurveBuild(start, end, low, Tension, lift, shift, 0, mode);

    static float FlatDistance(Vector3 a, Vector3 b) => Vector3.Distance(a with { Y = 0 }, b with { Y = 0 });
    static bool IsCrossing(SwipeMode swipeMode, Agent? shootingAgent) => swipeMode == SwipeMode.Default
        && shootingAgent.OrNone()?.CurrentActionPoint.OrNone() is { ShootType: ActionPoint.ShotType.CROSSING_PASS };
    static float FreeKickSkill => BallController.Instance.ShootingAgent.OrNone()?.Stats.FreeKicks ?? 0;

    float Lift(SwipeMode swipeMode, bool isCrossing) => swipeMode switch
    {
        _ when isCrossing => CrossingLift,
        SwipeMode.Pass => PassLift,
        SwipeMode.Default => DefaultLift,
        _ => ParabolicBase,
    };

    static float HeadLift(Vector3 end, float distance) => end.Y < 1 ? 0 : Mix(0, HeaderLift, distance / HeaderLength);

    /// <summary>A header has less force than a kick, so it falls short of a distant target.</summary>
    static Vector3 Shorten(Vector3 start, Vector3 end, float distance) =>
        start + Vector3.Normalize(end - start) * distance * Mix(1, HeaderShortening, distance / HeaderLength);

    float LiftFreeKick(float height, float lift) => height <= HighestFreeKick ? Math.Min(height + lift, HighestFreeKick) : height + lift;

    static float Mix(float a, float b, float share) => float.Lerp(a, b, Math.Clamp(share, 0, 1));

    /// <summary>Builds the curve of any flight: a start, a raised middle and an end.</summary>
    /// <param name="tension">0 to 1. The tighter, the sharper the turn in the middle.</param>
    /// <param name="midPointVOffset">How much of the rise the middle takes, 0 to 1.</param>
    /// <param name="midPointHOffset">Moves the middle along the way.</param>
    /// <param name="lengthHighFactor">The rise in metres; 0 takes it from the distance.</param>
    public BezierPath ShootCurveBuild(Vector3 vCurveStart, Vector3 vCurveEnd, bool low,
        float tension, float midPointVOffset, float midPointHOffset, float lengthHighFactor, SwipeMode mode)
    {
        var path = TakePath();
        var length = Vector3.Distance(vCurveStart, vCurveEnd);
        if (lengthHighFactor == 0) lengthHighFactor = length / LengthHighDenominator;
        var meanY = (vCurveStart.Y + vCurveEnd.Y) / 2;
        var top = Mix(meanY, 2 * (meanY + lengthHighFactor), midPointVOffset);

        var middle = Vector3.Lerp(vCurveStart, vCurveEnd, Math.Clamp(MidPointBase + midPointHOffset, 0, 1));
        if (midPointHOffset != 0) middle.Y -= KMath.Remap(midPointHOffset, 0.05f, -0.15f, 0.33f, 0);
        middle += SideOf(middle - vCurveStart) * (m_effectDirection > 0 ? -m_maxEffectDistance : m_maxEffectDistance);

        path.Nodes[0].Set(vCurveStart);
        var arm = length > 0 ? (vCurveEnd - vCurveStart) * (1 - tension) : Vector3.Zero;
        var node = path.Nodes[1];
        node.Place = middle;
        node.Back = middle - arm;
        node.Forward = middle + arm;
        node.Place = middle with { Y = low ? ZERO_Y : (top + middle.Y) / 2 };
        if (low) vCurveEnd.Y = ZERO_Y;
        path.Append().Set(vCurveEnd);
        BallController.Instance.PathEndPoint = vCurveEnd;
        if (mode == SwipeMode.Pass && !low) AddTail(path, vCurveStart, vCurveEnd, arm.Length(), tension);
        return path;
    }

    /// <summary>The level direction to the left of a way.</summary>
    static Vector3 SideOf(Vector3 way)
    {
        var side = new Vector3(-way.Z, 0, way.X);
        return side == Vector3.Zero ? side : Vector3.Normalize(side);
    }

    /// <summary>A lofted pass flies on over the receiver's head height and lands beyond him.</summary>
    void AddTail(BezierPath path, Vector3 start, Vector3 end, float arm, float tension)
    {
        var before = path.Nodes[1].Place + Vector3.Normalize(end - start) * arm;
        var length = LengthHighDenominator * end.Y * TailFactor;
        if (length <= 0) return;
        var landing = (end + Vector3.Normalize(end - before) * length) with { Y = 0 };
        var back = Vector3.Normalize(end with { Y = end.Y * TailRise } - landing);
        var node = path.Append();
        node.Set(landing);
        node.Back = landing + back * ((1 - tension) * length);
        BallController.Instance.PathEndPoint = landing;
    }

    BezierPath TakePath()
    {
        if (m_ballCurveObject.OrNone() is not { } holder)
        {
            m_ballCurveObject = holder = new SceneObject("BallBezierCurve");
            (Object.Parent ?? Object).Add(holder).Add<BezierPath>();
        }
        var path = holder.Get<BezierPath>();
        path.Clear();
        return path;
    }
}
