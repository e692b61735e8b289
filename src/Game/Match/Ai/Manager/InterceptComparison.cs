using BallPoint = Game.Match.Ball.BallController.BallPoint;
using PointType = Game.Match.Ball.BallController.BallPoint.PointType;
using Strategy = Game.Match.Ai.InterceptUtils.SelectedPointStrategy;

namespace Game.Match.Ai;

/// <summary>
/// Compares the points at which the two chasers want to meet the ball, and gives the attacker a better one if he would lose the race.
/// </summary>
sealed class InterceptComparison(ChaserSearch chasers)
{
    const string LogTag = AIManager.LogTag;
    /// <summary>Metres. A ball that comes to rest this far ahead of the attacker is a long pass.</summary>
    const float LongPassAhead = 8;

    BallPoint? m_attackerCandidatePoint, m_defenderCandidatePoint;

    /// <summary>There is no race for the next ball, so the first point that is reported stands.</summary>
    public bool m_skipPostProcessing { get; set; }
    /// <summary>Both have their points, and these have been compared.</summary>
    public bool InterceptPostProcessed { get; private set; }
    /// <summary>The attacker must take GetNewAttackerCandidatePoint instead of his own.</summary>
    public bool AttackerNeedChanges { get; private set; }
    public BallPoint[] AttackerProcessedPoints { get; private set; } = [];
    public BallPoint[] DefenderProcessedPoints { get; private set; } = [];

    public void SetAttackerInterceptionCandidates(BallPoint[] points)
    {
        AttackerProcessedPoints = points;
        Debugger.Log(LogTag, "[SetAttackerInterceptionCandidates] Puntos procesados del atacante seteados.");
    }

    public void SetDefenderInterceptionCandidates(BallPoint[] points)
    {
        DefenderProcessedPoints = points;
        Debugger.Log(LogTag, "[SetDefenderInterceptionCandidates] Puntos procesados del defensor seteados.");
    }

    public void SetAttackerSelectedPoint(BallPoint candidate)
    {
        Debugger.Log(LogTag, "[SetAttackerSelectedPoint] Punto candidato inicial del atacante seteado.");
        m_attackerCandidatePoint = candidate;
        PostProcessCandidatePoints();
    }

    public void SetDefenderSelectedPoint(BallPoint candidate)
    {
        m_defenderCandidatePoint = candidate;
        PostProcessCandidatePoints();
    }

    public void ResetPostProcessing() => InterceptPostProcessed = false;
    public BallPoint GetNewAttackerCandidatePoint() => m_attackerCandidatePoint ?? default;

    void PostProcessCandidatePoints()
    {
        if (m_skipPostProcessing)
        {
            InterceptPostProcessed = true;
            AttackerNeedChanges = false;
            m_skipPostProcessing = false;
            return;
        }
        if (m_attackerCandidatePoint is not { } attack || m_defenderCandidatePoint is not { } defense) return;
        LogComparison("Post-procesamos los puntos de atacante en base al del defensor");
        AttackerNeedChanges = false;
        ComparePoints(chasers.Attacker!, attack, chasers.Defender!, defense);
        InterceptPostProcessed = true;
    }

    void ComparePoints(Agent attacker, BallPoint attack, Agent defender, BallPoint defense)
    {
        var isEarlier = attack.Index < defense.Index;
        if (isEarlier && attacker.ChasingBall && !defender.ChasingBall) RunFasterThanHeCan(attacker, attack);
        else if (!isEarlier && !attacker.ChasingBall && !defender.ChasingBall) FindBetterPoint(attacker, defender, defense);
        else LogComparison("No es necesario ningún cambio.");
    }

    /// <summary>A point just out of his reach becomes possible with a last effort.</summary>
    void RunFasterThanHeCan(Agent attacker, BallPoint point)
    {
        var tuning = SCPublicParams.Instance;
        var most = attacker.MaxSpeed * tuning.AGENT_OVER_MAX_SPEED_MULTIPLIER;
        var isJustOutOfReach = point.SpeedToReach > attacker.MaxSpeed && point.SpeedToReach <= most;
        if (!isJustOutOfReach || most > tuning.AGENT_MAX_SPEED || !attacker.IsValidHeight(point.Point.Y)) return;
        attacker.ImpossibleControl = false;
        Debugger.LogError("AI", $"Seleccionamos punto con supervelocidad -> {point.SpeedToReach}");
        ChangeAttackersPoint(point with { HyperSpeed = true });
    }

    void FindBetterPoint(Agent attacker, Agent defender, BallPoint defense)
    {
        foreach (var point in AttackerProcessedPoints)
        {
            if (!attacker.Approach.CanControlAt(point) || point.Index >= defense.Index) continue;
            LogComparison(NewPointText(point));
            ChangeAttackersPoint(point);
            return;
        }
        if (!IsNearerToTarget(defender, attacker) || SecondsToBall(attacker) >= SecondsToBall(defender)) return;
        var first = InterceptUtils.GetSelectedPoint(
            attacker, AttackerProcessedPoints, Strategy.FIRST_ACCESSIBLE_POINT, Strategy.LOWEST_VELOCITY);
        LogComparison($"[Indices iguales] {NewPointText(first)}");
        ChangeAttackersPoint(first);
    }

    void ChangeAttackersPoint(BallPoint point)
    {
        m_attackerCandidatePoint = point;
        AttackerNeedChanges = true;
    }

    static void LogComparison(string text) => Debugger.Log("AI", $"[PostProcessCandidatePoints] {text}");

    static string NewPointText(BallPoint point) =>
        $"Seleccionamos nuevo punto para el atacante -> [{point.Point}] {point.Type} speed:{point.SpeedToReach}";

    static bool IsNearerToTarget(Agent one, Agent other) =>
        Vector3.Distance(one.Object.Position, one.TargetPosition) < Vector3.Distance(other.Object.Position, other.TargetPosition);

    /// <summary>His time to the ball, less a head start for his anticipation and his speed.</summary>
    static float SecondsToBall(Agent agent)
    {
        var distance = Vector3.Distance(agent.Object.Position, BallController.Instance.CurrentBallPosition());
        return distance / agent.MaxSpeed - (agent.Stats.Anticipation + agent.Stats.Speed);
    }

    public void ResetInterceptPostProcess()
    {
        if (m_attackerCandidatePoint is null && m_defenderCandidatePoint is null) return;
        Debugger.Log("AI", "[ResetInterceptPostProcess] Variables relacionadas con el postproceso de puntos de intercepción reseteadas.");
        AttackerNeedChanges = false;
        m_attackerCandidatePoint = m_defenderCandidatePoint = null;
    }

    public bool ShouldUseLongPass() =>
        chasers.Attacker is { } attacker
        && BallController.Instance.FinalBallPosition.Z - attacker.Object.Position.Z > LongPassAhead
        && m_defenderCandidatePoint is null or { Type: PointType.POST_PATH_END or PointType.FINAL_BALL_POS };
}
