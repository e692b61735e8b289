namespace Game.Match.Ai;

/// <summary>Decides which of the two chasers gets the ball. Whenever they are equal it is the attacker.</summary>
static class ChosenOneRules
{
    const string LogTag = AIManager.LogTag;

    /// <summary>Nobody gets a ball that neither can control.</summary>
    /// <param name="forced">A footballer of the side that the play wants to get the ball, if it says so.</param>
    public static Agent? Choose(Agent attacker, Agent? defender, Agent? forced)
    {
        if (defender is null || SequenceMNG.Instance is { Autoplay: true, GoalCinematic: true }) return attacker;
        if (attacker.ImpossibleControl) return defender.ImpossibleControl ? null : defender;
        if (defender.ImpossibleControl) return attacker;
        if (forced is not null) return forced.IsDefender ? defender : attacker;
        return (attacker.ChasingBall, defender.ChasingBall) switch
        {
            (false, true) => Say(attacker, "- ATACK WINS!, def ChasingBall -"),
            (true, false) => Say(defender, "- DEFENSE WINS!, atq ChasingBall -"),
            (true, true) => ChooseForLooseBall(attacker, defender),
            _ => ChooseForPass(attacker, defender),
        };
    }

    static Agent Say(Agent winner, string reason)
    {
        Debugger.Log(LogTag, reason);
        return winner;
    }

    /// <summary>Both run after the ball itself: who is there first, who has the other behind him, who reads the game better.</summary>
    static Agent ChooseForLooseBall(Agent attacker, Agent defender)
    {
        Debugger.Log(LogTag, "- BOTH CHASING BALL -");
        if ((ClearlyFirst(attacker, defender) ?? BetweenBallAndOther(attacker, defender)) is { } winner) return winner;
        return ReadsItAsWell(attacker, defender)
            ? Say(attacker, "Attack Win,  Anticipation >=")
            : Say(defender, "Defense Win,  Anticipation <");
    }

    /// <summary>Both run to a point of the ball's way: whose comes earlier, who is there first, who runs across the way.</summary>
    static Agent ChooseForPass(Agent attacker, Agent defender)
    {
        Debugger.Log(LogTag, "- NONE CHASING BALL - ");
        var winner = AtEarlierPoint(attacker, defender) ?? ClearlyFirst(attacker, defender) ?? AcrossTheWay(attacker, defender);
        if (winner is not null) return winner;
        Debugger.Log(LogTag, "Misma perpendicularidad, aplicamos anticipación.");
        return ReadsItAsWell(attacker, defender) ? Say(attacker, "Attack Win, anticipation") : Say(defender, "Defense Win, anticipation");
    }

    // Each of the following rules returns null when it cannot tell the two apart.

    static Agent? AtEarlierPoint(Agent attacker, Agent defender)
    {
        var attack = attacker.StoredInterceptPoint?.Index ?? 0;
        var defense = defender.StoredInterceptPoint?.Index ?? 0;
        Debugger.Log(LogTag, $"Atq point={attack} , Def point={defense}");
        if (attack == defense) return null;
        return attack < defense ? Say(attacker, "Attack Win, better point") : Say(defender, "Defense Win, better point");
    }

    static Agent? ClearlyFirst(Agent attacker, Agent defender)
    {
        var lead = SecondsToTarget(defender) - SecondsToTarget(attacker);
        if (MathF.Abs(lead) < SCPublicParams.Instance.AGENT_CHOSEN_ONE_DISTANCE_THRESHOLD) return null;
        return lead >= 0 ? Say(attacker, "Attack Win, time to point") : Say(defender, "Defense Win, time to point");
    }

    static Agent? BetweenBallAndOther(Agent attacker, Agent defender)
    {
        var ball = BallController.Instance.CurrentBallPositionXZ();
        var lead = AngleBetweenBallAnd(defender, attacker, ball) - AngleBetweenBallAnd(attacker, defender, ball);
        if (MathF.Abs(lead) <= SCPublicParams.Instance.AGENT_CHOSEN_ONE_ANGLE_THRESHOLD) return null;
        return lead > 0
            ? Say(attacker, "Attack Win,  SCPublicParams.Instance.AGENT_CHOSEN_ONE_ANGLE_THRESHOLD")
            : Say(defender, "Defense Win,  SCPublicParams.Instance.AGENT_CHOSEN_ONE_ANGLE_THRESHOLD");
    }

    static Agent? AcrossTheWay(Agent attacker, Agent defender)
    {
        if (RunsAgainstBall(attacker) == RunsAgainstBall(defender)) return null;
        return RunsAgainstBall(defender)
            ? Say(attacker, "Atacante designado como elegido al estar más perpendicular a la trayectoria de la pelota.")
            : Say(defender, "Defensor designado como elegido al estar más perpendicular a la trayectoria de la pelota.");
    }

    /// <summary>Anticipation counts as a head start of up to a second.</summary>
    static bool ReadsItAsWell(Agent attacker, Agent defender) =>
        SecondsToTarget(attacker) - attacker.Stats.Anticipation <= SecondsToTarget(defender) - defender.Stats.Anticipation;

    static float SecondsToTarget(Agent agent) => Vector3.Distance(agent.Object.Position, agent.TargetPosition) / agent.MaxSpeed;

    static float AngleBetweenBallAnd(Agent other, Agent agent, Vector3 ball)
    {
        var here = agent.Object.Position;
        return MathF.Abs((ball - here).AngleTo(other.Object.Position - here));
    }

    static bool RunsAgainstBall(Agent agent)
    {
        var run = (agent.TargetPosition - agent.Object.Position).Unit();
        var back = (BallController.Instance.PathStartPoint - agent.TargetPosition).Unit();
        return Vector3.Dot(run, back) > 0;
    }
}
