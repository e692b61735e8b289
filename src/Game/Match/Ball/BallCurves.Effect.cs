namespace Game.Match.Ball;

/// <summary>Reads the bend of a shot from the way of the finger.</summary>
public sealed partial class BallCurves
{
    /// <summary>Only this first share of the swipe bends the ball. The rest just sets the aim.</summary>
    const float BendingShare = 0.6f;
    /// <summary>The index of the finger's first point in the trail. Point 0 is the ball.</summary>
    const int FirstOfFinger = 1;
    const float LowBend = 0.1f, FullBendDistance = 30;

    /// <summary>How far the swipe bulges from the straight line, as seen on the grass, and to which side.</summary>
    public void CalculateEffect(Vector3 vCurveStart, Vector3 vCurveEnd, bool low, bool headshoot)
    {
        var ball = BallController.Instance;
        var trail = ball.BallSwipe.TouchSwipePoints;
        if (trail.Count <= FirstOfFinger) return;
        var camera = ZVCamera.Instance.Camera;
        var most = FlatDistance(vCurveStart, vCurveEnd) / FullBendDistance * ball.SkillTechnique_EffectScalar;
        if (low || headshoot) most *= LowBend;

        // The finger is compared with the line between its own ends, as both are seen on the grass.
        // A straight swipe stays straight, also when it begins beside the ball or ends at a target in the air.
        var start = GetPlaneIntersection(trail[FirstOfFinger], camera) with { Y = 0 };
        var end = GetPlaneIntersection(trail[^1], camera) with { Y = 0 };
        var line = end == start ? Vector3.UnitZ : Vector3.Normalize(end - start);
        var widest = FirstOfFinger;
        for (var i = FirstOfFinger; i < (int)(trail.Count * BendingShare); i++)
        {
            var ground = GetPlaneIntersection(trail[i], camera);
            var aside = Vector3.Distance(ground, start + line * Vector3.Dot(ground - start, line));
            if (aside <= m_maxEffectDistance) continue;
            m_maxEffectDistance = Math.Min(aside, most);
            widest = i;
        }
        var bulge = GetPlaneIntersection(trail[widest], camera);
        m_effectDirection = (end.Z - start.Z) * (bulge.X - start.X) - (end.X - start.X) * (bulge.Z - start.Z);
    }

    /// <summary>The place on the grass that a point in the air covers in the picture.</summary>
    public static Vector3 GetPlaneIntersection(Vector3 screenPos, Camera camera) =>
        KMath.GetPlaneIntersection(camera.ToScreen(screenPos), camera);
}
