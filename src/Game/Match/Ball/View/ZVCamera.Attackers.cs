namespace Game.Match.Ball;

/// <summary>Looks for a team-mate to pass to, and turns towards him.</summary>
public sealed partial class ZVCamera
{
    /// <summary>The sector in which a team-mate counts as in view is a little wider and deeper than the shoot zone.</summary>
    const float AngleShare = 0.525f, NearShareSquared = 0.9f, FarShareSquared = 1.2f;
    const float LeastCorrection = 0.4f, MostCorrection = 0.65f, CorrectionSeconds = 1;

    float m_correctedAgentSqrDist;

    /// <summary>Degrees from the line of sight to the nearest team-mate that the last search found beside it.</summary>
    public float CorrectedYaw { get; set; }

    /// <summary>Whether a team-mate stands where a pass could go. Otherwise the one nearest to that sector is remembered.</summary>
    public bool IsThereAnyAttackAgent(Vector3 pos, Vector3 forward, ActionPoint? ap)
    {
        var angle = ap is { ApplyAngle: true } ? ap.Angle : Tuned.SHOOTZONE_DEFUALT_ANGLE;
        var farthest = ap is { ApplyMaxDistance: true } ? ap.MaxDistance : Tuned.SHOOTZONE_MAX_DEFAULT_DIST;
        var nearest = ap is { ApplyMinDistance: true } ? ap.MinDistance : Tuned.SHOOTZONE_MIN_DEFAULT_DIST;
        var best = float.MaxValue;
        CorrectedYaw = 0;
        foreach (var mate in SequenceMNG.Instance.AttackAgents)
        {
            if (mate == AIManager.Instance.AgentWithBall.OrNone()?.Object) continue;
            var way = mate.Position - pos;
            var aside = KMath.AngleSigned(forward, Vector3.Normalize(way), Vector3.UnitY);
            m_correctedAgentSqrDist = way.LengthSquared();
            if (m_correctedAgentSqrDist < NearShareSquared * nearest * nearest) continue;
            if (m_correctedAgentSqrDist > FarShareSquared * farthest * farthest) continue;
            if (MathF.Abs(aside) <= AngleShare * angle) return true;
            if (MathF.Abs(aside) >= best) continue;
            best = MathF.Abs(aside);
            CorrectedYaw = aside;
        }
        return false;
    }

    /// <summary>Turns part of the way to the team-mate found last: the farther he is, the more.</summary>
    public void CorrectYaw()
    {
        BreakOffFades();
        StopRoutines();
        var zone = BallController.Instance.ShootZone;
        var share = KMath.Remap(MathF.Sqrt(m_correctedAgentSqrDist), zone.MinDist, zone.MaxDist, LeastCorrection, MostCorrection);
        var yaw = CurrentYaw + share * CorrectedYaw;
        m_cameraSavedState.BaseYaw = m_cameraSavedState.Yaw = yaw;
        SetYaw(yaw, CorrectionSeconds, 0);
    }
}
