namespace Game.Match.Ai;

/// <summary>Compares the points to which the two run who go for the ball. The attacker may change his when he knows the defender's.</summary>
public sealed partial class AIManager
{
    /// <summary>Metres. A ball that comes to rest so far ahead of him is a long one.</summary>
    const float LongPassAhead = 8;

    BallController.BallPoint? m_attackerCandidatePoint, m_defenderCandidatePoint;
    bool m_skipPostProcessing;

    /// <summary>Both have their points, and these have been compared.</summary>
    public bool InterceptPostProcessed { get; private set; }
    /// <summary>The attacker must take GetNewAttackerCandidatePoint instead of his own.</summary>
    public bool AttackerNeedChanges { get; private set; }
    public BallController.BallPoint[] AttackerProcessedPoints { get; private set; } = [];
    public BallController.BallPoint[] DefenderProcessedPoints { get; private set; } = [];
    /// <summary>What each side has chosen last.</summary>
    public BallController.BallPoint? AttackerInterceptPoint { get; set; }
    public BallController.BallPoint? DefenderInterceptPoint { get; set; }

    public void SetAttackerInterceptionCandidates(BallController.BallPoint[] points)
    {
        AttackerProcessedPoints = points;
        Debugger.Log(LogTag, "[SetAttackerInterceptionCandidates] Puntos procesados del atacante seteados.");
    }

    public void SetDefenderInterceptionCandidates(BallController.BallPoint[] points)
    {
        DefenderProcessedPoints = points;
        Debugger.Log(LogTag, "[SetDefenderInterceptionCandidates] Puntos procesados del defensor seteados.");
    }

    public void SetAttackerSelectedPoint(BallController.BallPoint candidate)
    {
        Debugger.Log(LogTag, "[SetAttackerSelectedPoint] Punto candidato inicial del atacante seteado.");
        m_attackerCandidatePoint = candidate;
        PostProcessCandidatePoints();
    }

    public void SetDefenderSelectedPoint(BallController.BallPoint candidate)
    {
        m_defenderCandidatePoint = candidate;
        PostProcessCandidatePoints();
    }

    /// <summary>The next comparison is left out.</summary>
    public void SetSkipInterceptPostProcessing() => m_skipPostProcessing = true;
    public void ResetPostProcessing() => InterceptPostProcessed = false;
    public BallController.BallPoint GetNewAttackerCandidatePoint() => m_attackerCandidatePoint ?? default;

    public void PostProcessCandidatePoints()
    {
        if (m_skipPostProcessing)
        {
            (InterceptPostProcessed, AttackerNeedChanges, m_skipPostProcessing) = (true, false, false);
            return;
        }
        if (m_attackerCandidatePoint is not { } attack || m_defenderCandidatePoint is not { } defense) return;
        Debugger.Log("AI", "[PostProcessCandidatePoints] Post-procesamos los puntos de atacante en base al del defensor");
        AttackerNeedChanges = false;
        var (attacker, defender) = (ChasingAttacker!, ChasingDefender!);
        if (attack.Index < defense.Index || attacker.ChasingBall || defender.ChasingBall)
        {
            if (attack.Index < defense.Index && !defender.ChasingBall && attacker.ChasingBall) RunFasterThanHeCan(attacker, attack);
            else Debugger.Log("AI", "[PostProcessCandidatePoints] No es necesario ningún cambio.");
        }
        else FindBetterPoint(attacker, defender, defense);
        InterceptPostProcessed = true;
    }

    /// <summary>A point just out of his reach becomes possible with a last effort.</summary>
    void RunFasterThanHeCan(Agent attacker, BallController.BallPoint point)
    {
        var tuning = SCPublicParams.Instance;
        var most = attacker.MaxSpeed * tuning.AGENT_OVER_MAX_SPEED_MULTIPLIER;
        if (!attacker.IsValidHeight(point.Point.Y) || point.SpeedToReach <= attacker.MaxSpeed || point.SpeedToReach > most || most > tuning.AGENT_MAX_SPEED) return;
        attacker.ImpossibleControl = false;
        Debugger.LogError("AI", $"Seleccionamos punto con supervelocidad -> {point.SpeedToReach}");
        ChangeAttackersPoint(point with { HyperSpeed = true });
    }

    void FindBetterPoint(Agent attacker, Agent defender, BallController.BallPoint defense)
    {
        foreach (var point in AttackerProcessedPoints)
        {
            if (!attacker.IsValidSpeed(point.SpeedToReach) || !attacker.IsValidHeight(point.Point.Y) || point.Index >= defense.Index) continue;
            Debugger.Log("AI", $"[PostProcessCandidatePoints] Seleccionamos nuevo punto para el atacante -> [{point.Point}] {point.Type} speed:{point.SpeedToReach}");
            ChangeAttackersPoint(point);
            return;
        }
        if (!IsNearerToTarget(defender, attacker) || SecondsToBall(attacker) >= SecondsToBall(defender)) return;
        var other = InterceptUtils.GetSelectedPoint(attacker, AttackerProcessedPoints, InterceptUtils.SelectedPointStrategy.FIRST_ACCESSIBLE_POINT, InterceptUtils.SelectedPointStrategy.LOWEST_VELOCITY);
        Debugger.Log("AI", $"[PostProcessCandidatePoints] [Indices iguales] Seleccionamos nuevo punto para el atacante -> [{other.Point}] {other.Type} speed:{other.SpeedToReach}");
        ChangeAttackersPoint(other);
    }

    void ChangeAttackersPoint(BallController.BallPoint point) => (m_attackerCandidatePoint, AttackerNeedChanges) = (point, true);

    static bool IsNearerToTarget(Agent one, Agent other) =>
        Vector3.Distance(one.Object.Position, one.TargetPosition) < Vector3.Distance(other.Object.Position, other.TargetPosition);

    /// <summary>Less what he gains by reading the game and by being quick.</summary>
    static float SecondsToBall(Agent agent) =>
        Vector3.Distance(agent.Object.Position, BallController.Instance.CurrentBallPosition()) / agent.MaxSpeed - (agent.Stats.Anticipation + agent.Stats.Speed);

    public void ResetInterceptPostProcess()
    {
        if (m_attackerCandidatePoint is null && m_defenderCandidatePoint is null) return;
        Debugger.Log("AI", "[ResetInterceptPostProcess] Variables relacionadas con el postproceso de puntos de intercepción reseteadas.");
        AttackerNeedChanges = false;
        m_attackerCandidatePoint = m_defenderCandidatePoint = null;
    }

    public bool ShouldUseLongPass() =>
        ChasingAttacker is { } attacker
        && BallController.Instance.FinalBallPosition.Z - attacker.Object.Position.Z > LongPassAhead
        && m_defenderCandidatePoint is null or { Type: BallController.BallPoint.PointType.POST_PATH_END or BallController.BallPoint.PointType.FINAL_BALL_POS };
}
