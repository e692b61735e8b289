namespace Game.Match.Ai;

/// <summary>Looks again and again for the attacker and the defender who should go for a ball that is under way.</summary>
sealed class ChaserSearch(AIManager team)
{
    const string LogTag = AIManager.LogTag;
    /// <summary>A fifth of a real second, counted so that it is as long on every monitor.</summary>
    const int BeatsBetweenLooks = 12;
    /// <summary>How long after the end of its flight a ball waits for a first-time kick.</summary>
    const float LatestKickSeconds = 0.1f;
    /// <summary>Metres squared. A defender who stands this near to the ball's path is preferred to all others.</summary>
    const float OnTheWay = 2;
    /// <summary>The share of its path, from where it is now, that the ball covers too soon to be cut off.</summary>
    const float TooFastPart = 0.25f;

    readonly List<Agent> candidates = [];
    Routine? m_chasingAgentsCheck;

    public Agent? Attacker { get; set; }
    public Agent? Defender { get; set; }

    public void Start()
    {
        // Two searches would go on naming chasers after the ball is under control.
        Pause();
        m_chasingAgentsCheck = team.Run(ChasingAgentsCheck());
    }

    /// <summary>Names no new chasers, and lets those who run go on.</summary>
    public void Pause() => m_chasingAgentsCheck?.Stop();

    /// <summary>Calls both chasers off. Returns whether a search had been started since the last call.</summary>
    public bool Stop()
    {
        var wasStarted = m_chasingAgentsCheck is not null;
        Pause();
        m_chasingAgentsCheck = null;
        ResetChaser(Attacker);
        Attacker = null;
        ResetChaser(Defender);
        Defender = null;
        return wasStarted;
    }

    public void Clear() => Attacker = Defender = null;

    /// <summary>He forgets the ball, and his behaviour tree starts again.</summary>
    void ResetChaser(Agent? chaser)
    {
        if (chaser is null) return;
        // A first-time kick that was planned and does not come must not count: he would never kick from there again.
        if (chaser.ChasingInterceptionKick && chaser != team.AgentWithBall) chaser.LastExecutedActionPoint = null;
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
                if (Attacker is not null) team.SetChosenOne();
            }
            for (var beat = 0; beat < BeatsBetweenLooks; beat++) yield return Wait.Beat;
        }
    }

    /// <summary>Each knows where he will meet the ball, or there is no race at all.</summary>
    bool HaveChasersStarted => Attacker is null || Defender is null || Attacker.IsIntercepting && Defender.IsIntercepting;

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
        Attacker?.EnableIK(true);
        Defender?.EnableIK(true);
    }

    void ChooseAttacker(Vector3 target)
    {
        var best = GetAttackAgentsSortedByDistance(target).FirstOrDefault();
        if (Attacker is not { } runner)
        {
            ResetChaser(best);
            Attacker = best;
        }
        else if (runner.InterceptionProcessed || !runner.ChasingInterceptionKick && IsClearlyNearer(best, runner, target))
            Attacker = Replace(runner, best, "atacante", target);
    }

    void ChooseDefender(Vector3 target)
    {
        var best = GetCandidateFirstDefenseAgents();
        if (best is null or { ImpossibleControl: true }) best = GetCandidateDefenseAgents(target).FirstOrDefault();
        if (Defender is not { } runner)
        {
            ResetChaser(best);
            Defender = best;
            return;
        }
        var hasGivenUp = runner.ImpossibleControl && best is not null && best != runner;
        if (runner.InterceptionProcessed || hasGivenUp || IsClearlyNearer(best, runner, target))
            Defender = Replace(runner, best, "defensor", target);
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

    // The following methods all return the same list, so each result is good only until the next call.

    /// <summary>Leaves out the passer and those who are done with this ball, unless there is only one attacker.</summary>
    List<Agent> GetAttackAgentsSortedByDistance(Vector3 point)
    {
        candidates.Clear();
        candidates.AddRange(team.AttackAgents);
        if (candidates.Count < 2) return candidates;
        candidates.RemoveAll(agent => agent == team.LastAgentWithBall || agent.InterceptionProcessed);
        return Sorted(point);
    }

    List<Agent> GetCandidateDefenseAgents(Vector3 point)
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
        foreach (var agent in team.DefenseAgents)
            if (agent != team.LastAgentWithBall && !agent.IsTackling && !agent.WallInProgress && !agent.InterceptionProcessed)
                candidates.Add(agent);
    }

    /// <summary>The defender who stands in the ball's way, or none.</summary>
    Agent? GetCandidateFirstDefenseAgents()
    {
        var end = BallController.Instance.GetRelevantBallPosition();
        var start = Vector3.Lerp(BallController.Instance.CurrentBallPosition(), end, TooFastPart);
        CollectFreeDefenders();
        return candidates.Find(
            agent => SquaredDistance(agent, KMath.GetClosestPointFromLine(start, end, agent.Object.Position)) < OnTheWay);
    }
}
