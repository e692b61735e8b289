namespace Game.Match.Ai;

/// <summary>Which of the two who go for the ball gets it. Whenever they are equal it is the attacker.</summary>
public sealed partial class AIManager
{
    /// <summary>The one who will get the ball. The camera keeps him in view.</summary>
    public Agent? TheChosenOne
    {
        get;
        set
        {
            field = value;
            ZVCamera.InstanceOrNone?.OnChoosenOne(value);
        }
    }

    /// <summary>The one whose side must get the ball, because the play says so.</summary>
    public Agent? ForcedChosenOne { get; set; }

    public void ClearChosenOne() => TheChosenOne = null;

    public void SetChosenOne()
    {
        var winner = Choose();
        TheChosenOne = winner;
        if (winner is not null && winner == ChasingAttacker && winner.ChasingInterceptionKick && (ForcedChosenOne is null || ForcedChosenOne == winner)) winner.InterceptionKickChosenAttackerConfig();
        if (ChasingAttacker is not null && ChasingDefender is not null) Debugger.Log("AI", $"ChasingAttacker: {ChasingAttacker.Object.Name} ChasingDefender:{ChasingDefender.Object.Name}");
        Debugger.Log("AI", $"The chosen one: {(winner is null ? "null" : $"{winner.Object.Name} {winner.AgentType}")}");
    }

    Agent? Choose()
    {
        var (attacker, defender) = (ChasingAttacker!, ChasingDefender);
        if (defender is null || SequenceMNG.Instance is { Autoplay: true, GoalCinematic: true }) return attacker;
        if (attacker.ImpossibleControl || defender.ImpossibleControl) return !attacker.ImpossibleControl ? attacker : !defender.ImpossibleControl ? defender : null;
        if (ForcedChosenOne is { } forced) return forced.IsDefender ? defender : attacker;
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

    /// <summary>Both run after the ball itself: who is nearer, who has the other behind him, who reads the game better.</summary>
    static Agent ChooseForLooseBall(Agent attacker, Agent defender)
    {
        Debugger.Log(LogTag, "- BOTH CHASING BALL -");
        var tuning = SCPublicParams.Instance;
        var (soon, late) = (SecondsToTarget(attacker), SecondsToTarget(defender));
        if (MathF.Abs(soon - late) >= tuning.AGENT_CHOSEN_ONE_DISTANCE_THRESHOLD)
            return late < soon ? Say(defender, "Defense Win, time to point") : Say(attacker, "Attack Win, time to point");
        var ball = BallController.Instance.CurrentBallPositionXZ();
        var (attackAngle, defenseAngle) = (AngleBetweenBallAnd(defender, attacker, ball), AngleBetweenBallAnd(attacker, defender, ball));
        if (MathF.Abs(attackAngle - defenseAngle) > tuning.AGENT_CHOSEN_ONE_ANGLE_THRESHOLD)
            return attackAngle > defenseAngle
                ? Say(attacker, "Attack Win,  SCPublicParams.Instance.AGENT_CHOSEN_ONE_ANGLE_THRESHOLD")
                : Say(defender, "Defense Win,  SCPublicParams.Instance.AGENT_CHOSEN_ONE_ANGLE_THRESHOLD");
        return soon - attacker.Stats.Anticipation > late - defender.Stats.Anticipation ? Say(defender, "Defense Win,  Anticipation <") : Say(attacker, "Attack Win,  Anticipation >=");
    }

    /// <summary>Both run to a point of the ball's way: whose comes earlier, who is there first, who runs across the way rather than along it.</summary>
    static Agent ChooseForPass(Agent attacker, Agent defender)
    {
        Debugger.Log(LogTag, "- NONE CHASING BALL - ");
        var (attack, defense) = (attacker.StoredInterceptPoint?.Index ?? 0, defender.StoredInterceptPoint?.Index ?? 0);
        Debugger.Log(LogTag, $"Atq point={attack} , Def point={defense}");
        if (attack != defense) return attack < defense ? Say(attacker, "Attack Win, better point") : Say(defender, "Defense Win, better point");

        var (soon, late) = (SecondsToTarget(attacker), SecondsToTarget(defender));
        if (MathF.Abs(soon - late) >= SCPublicParams.Instance.AGENT_CHOSEN_ONE_DISTANCE_THRESHOLD)
            return soon > late ? Say(defender, "Defense Win, time to point") : Say(attacker, "Attack Win, time to point");
        var (attackAlong, defenseAlong) = (RunsAgainstBall(attacker), RunsAgainstBall(defender));
        if (!attackAlong && defenseAlong) return Say(attacker, "Atacante designado como elegido al estar más perpendicular a la trayectoria de la pelota.");
        if (attackAlong && !defenseAlong) return Say(defender, "Defensor designado como elegido al estar más perpendicular a la trayectoria de la pelota.");
        Debugger.Log(LogTag, "Misma perpendicularidad, aplicamos anticipación.");
        return soon - attacker.Stats.Anticipation <= late - defender.Stats.Anticipation ? Say(attacker, "Attack Win, anticipation") : Say(defender, "Defense Win, anticipation");
    }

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

    public void DEBUGForceChosenOneAttacker() => ForceForDebugging(ChasingAttacker);
    public void DEBUGForceChosenOneDefender() => ForceForDebugging(ChasingDefender);

    void ForceForDebugging(Agent? agent)
    {
        m_chasingAgentsCheck?.Stop();
        TheChosenOne = agent;
    }
}
