namespace Game.Match.Ball;

/// <summary>Looks for a team-mate to pass to, and turns the view towards the nearest one when none is in it.</summary>
public sealed class TeamMateSearch : CameraMove
{
    /// <summary>The sector in which a team-mate counts as in view is a little wider and deeper than the shoot zone.</summary>
    const float AngleShare = 0.525f, NearShareSquared = 0.9f, FarShareSquared = 1.2f;
    /// <summary>The share of the angle to him by which the view turns: at the zone's near edge, and at its far edge.</summary>
    const float LeastCorrection = 0.4f, MostCorrection = 0.65f;
    const float CorrectionSeconds = 1;

    float m_correctedAgentSqrDist;

    /// <summary>Degrees from the line of sight to the nearest team-mate that the last search found beside it.</summary>
    public float CorrectedYaw { get; private set; }

    /// <summary>Whether a team-mate stands where a pass could go. Otherwise the one nearest to that sector is remembered.</summary>
    public bool IsAnyInView(Vector3 from, Vector3 forward, ActionPoint? actionPoint)
    {
        var angle = actionPoint is { ApplyAngle: true } ? actionPoint.Angle : Tuned.SHOOTZONE_DEFUALT_ANGLE;
        var farthest = actionPoint is { ApplyMaxDistance: true } ? actionPoint.MaxDistance : Tuned.SHOOTZONE_MAX_DEFAULT_DIST;
        var nearest = actionPoint is { ApplyMinDistance: true } ? actionPoint.MinDistance : Tuned.SHOOTZONE_MIN_DEFAULT_DIST;
        var best = float.MaxValue;
        CorrectedYaw = 0;
        foreach (var mate in SequenceMNG.Instance.AttackAgents)
        {
            if (mate == AIManager.Instance.AgentWithBall.OrNone()?.Object) continue;
            var way = mate.Position - from;
            var aside = KMath.AngleSigned(forward, Vector3.Normalize(way), Vector3.UnitY);
            var squaredDistance = way.LengthSquared();
            if (squaredDistance < NearShareSquared * nearest * nearest || squaredDistance > FarShareSquared * farthest * farthest) continue;
            if (MathF.Abs(aside) <= AngleShare * angle) return true;
            if (MathF.Abs(aside) >= best) continue;
            best = MathF.Abs(aside);
            CorrectedYaw = aside;
            m_correctedAgentSqrDist = squaredDistance;
        }
        return false;
    }

    /// <summary>Turns part of the way to the remembered team-mate: the farther he is, the more.</summary>
    public void TurnTowardsHim()
    {
        // The zone itself is set up later, and still has the distances of the last kick.
        var ball = BallController.Instance;
        var share = KMath.Remap(
            MathF.Sqrt(m_correctedAgentSqrDist), ball.MinShootZoneDistance, ball.MaxShootZoneDistance, LeastCorrection, MostCorrection);
        var yaw = View.CurrentYaw + share * CorrectedYaw;
        var memory = Get<CameraMemory>();
        memory.m_cameraSavedState.BaseYaw = memory.m_cameraSavedState.Yaw = yaw;
        View.SetYaw(yaw, CorrectionSeconds, 0);
    }
}
