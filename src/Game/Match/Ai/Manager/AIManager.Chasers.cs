namespace Game.Match.Ai;

/// <summary>Who goes for a ball that is under way: one of each side.</summary>
public sealed partial class AIManager
{
    /// <summary>A fifth of a real second, counted so that it is as long on every monitor.</summary>
    const int BeatsBetweenLooks = 12;
    /// <summary>After the end of a flight.</summary>
    const float LatestKickSeconds = 0.1f;
    /// <summary>Metres squared. Who stands this near to the ball's way takes it first.</summary>
    const float OnTheWay = 2;
    /// <summary>The first part of the way is too fast to be cut off.</summary>
    const float TooFastPart = 0.25f;

    readonly List<Agent> candidates = [];
    Routine? m_chasingAgentsCheck;
    /// <summary>Starts less stops, for those who look for a search that never ended.</summary>
    public int CheckChasingAgentsCounter { get; private set; }

    public Agent? ChasingAttacker { get; set; }
    public Agent? ChasingDefender { get; set; }
    public Agent? PreviousChasingAttacker { get; set; }
    public Agent? PreviousChasingDefender { get; set; }

    /// <summary>The ball is on its way.</summary>
    public void CheckChasingAgents()
    {
        CheckChasingAgentsCounter++;
        if (TrainingAgent.InstanceOrNone is not null) return;
        InterceptPostProcessed = false;
        if (DefenseAgents.Length == 0) m_skipPostProcessing = true;
        // Two searches would go on naming chasers after the ball is under control.
        m_chasingAgentsCheck?.Stop();
        m_chasingAgentsCheck = Run(ChasingAgentsCheck());
    }

    public void StopInterceptionCheck()
    {
        if (m_chasingAgentsCheck is not null)
        {
            CheckChasingAgentsCounter--;
            m_chasingAgentsCheck.Stop();
            m_chasingAgentsCheck = null;
        }
        ResetChaser(ChasingAttacker);
        ChasingAttacker = null;
        ResetChaser(ChasingDefender);
        ChasingDefender = null;
    }

    public void ClearChasers() => ChasingAttacker = ChasingDefender = null;

    /// <summary>He forgets the ball, and begins to think anew.</summary>
    public void ResetChaser(Agent? chaser)
    {
        if (chaser is null) return;
        chaser.EnableIK(false);
        chaser.ImpossibleControl = chaser.IsIntercepting = chaser.InterceptionProcessed = false;
        chaser.CurrentInterceptionMode = Agent.InterceptionMode.NONE;
        chaser.WasDesmarkingBeforeIntercept = chaser.IsDesmarking;
        chaser.StopDesmarking();
        chaser.BehaviourTree.IsEnabled = false;
        chaser.BehaviourTree.IsEnabled = true;
    }

    IEnumerator<Wait> ChasingAgentsCheck()
    {
        var ball = BallController.Instance;
        while (true)
        {
            if (ball.Ball.MovementMode is BallMovementMode.Path or BallMovementMode.Free)
            {
                ReleaseUnstruckBall(ball);
                ChooseChasers(ball.GetRelevantBallPosition());
                while (!HaveChasersStarted) yield return Wait.Beat;
                if (ChasingAttacker is not null) SetChosenOne();
            }
            for (var beat = 0; beat < BeatsBetweenLooks; beat++) yield return Wait.Beat;
        }
    }

    /// <summary>Each knows where he will meet the ball, or there is no race at all.</summary>
    bool HaveChasersStarted =>
        ChasingAttacker is null || ChasingDefender is null || ChasingAttacker.IsIntercepting && ChasingDefender.IsIntercepting;

    /// <summary>A ball is held at the end of its flight for a first-time kick. When that does not come it must not hang there.</summary>
    static void ReleaseUnstruckBall(BallController ball)
    {
        if (ball.Ball.MovementMode != BallMovementMode.Path || ball.ElapsedTimeFromStart < ball.PathDuration + LatestKickSeconds) return;
        ball.RestoreIgnorePathEndFlag();
        ball.OnPathFinished();
    }

    void ChooseChasers(Vector3 target)
    {
        ChooseAttacker(target);
        ChooseDefender(target);
        ChasingAttacker?.EnableIK(true);
        ChasingDefender?.EnableIK(true);
    }

    void ChooseAttacker(Vector3 target)
    {
        var best = GetAttackAgentsSortedByDistance(target).FirstOrDefault();
        if (ChasingAttacker is not { } runner)
        {
            ResetChaser(best);
            ChasingAttacker = best;
        }
        else if (runner.InterceptionProcessed || !runner.ChasingInterceptionKick && IsClearlyNearer(best, runner, target))
            ChasingAttacker = Replace(runner, best, "atacante", target);
    }

    void ChooseDefender(Vector3 target)
    {
        var best = GetCandidateFirstDefenseAgents();
        if (best is null or { ImpossibleControl: true }) best = GetCandidateDefenseAgents(target).FirstOrDefault();
        if (ChasingDefender is not { } runner)
        {
            ResetChaser(best);
            ChasingDefender = best;
            return;
        }
        var hasGivenUp = runner.ImpossibleControl && best is not null && best != runner;
        if (runner.InterceptionProcessed || hasGivenUp || IsClearlyNearer(best, runner, target))
            ChasingDefender = Replace(runner, best, "defensor", target);
    }

    /// <summary>When nobody else is free he tries again himself, or the ball would be left lying.</summary>
    Agent Replace(Agent runner, Agent? best, string side, Vector3 target)
    {
        best ??= runner;
        Debugger.Log(LogTag, $"Nuevo chaser {side} -> {best.Object.Name} - target: {target}");
        ResetChaser(runner);
        return best;
    }

    static bool IsClearlyNearer(Agent? other, Agent current, Vector3 target) =>
        other is not null
        && SquaredDistance(current, target) - SquaredDistance(other, target) > SCPublicParams.Instance.INTERCEPT_TRESHOLD_DISTANCE;

    static float SquaredDistance(Agent agent, Vector3 point) => Vector3.DistanceSquared(agent.Object.Position, point);

    // ---- candidates; each list holds until the next question ----

    /// <summary>With a single attacker there is nobody to leave out.</summary>
    public List<Agent> GetAttackAgentsSortedByDistance(Vector3 point)
    {
        candidates.Clear();
        candidates.AddRange(AttackAgents);
        if (candidates.Count < 2) return candidates;
        candidates.RemoveAll(agent => agent == LastAgentWithBall || agent.InterceptionProcessed);
        return Sorted(point);
    }

    public List<Agent> GetCandidateDefenseAgents(Vector3 point)
    {
        CollectFreeDefenders();
        return Sorted(point);
    }

    List<Agent> Sorted(Vector3 point)
    {
        candidates.Sort((a, b) => SquaredDistance(a, point).CompareTo(SquaredDistance(b, point)));
        return candidates;
    }

    void CollectFreeDefenders()
    {
        candidates.Clear();
        foreach (var agent in DefenseAgents)
            if (agent != LastAgentWithBall && !agent.IsTackling && !agent.WallInProgress && !agent.InterceptionProcessed)
                candidates.Add(agent);
    }

    /// <summary>The defender who stands in the ball's way, or none.</summary>
    public Agent? GetCandidateFirstDefenseAgents()
    {
        var end = BallController.Instance.GetRelevantBallPosition();
        var start = Vector3.Lerp(BallController.Instance.CurrentBallPosition(), end, TooFastPart);
        CollectFreeDefenders();
        return candidates.Find(
            agent => SquaredDistance(agent, KMath.GetClosestPointFromLine(start, end, agent.Object.Position)) < OnTheWay);
    }

    public List<Agent> GetDefendersInRadius(Agent centerAgent, float radius) =>
        [.. DefenseAgents.Where(agent => agent != centerAgent && SquaredDistance(agent, centerAgent.Object.Position) <= radius * radius)];
}
