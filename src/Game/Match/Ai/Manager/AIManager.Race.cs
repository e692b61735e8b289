using BallPoint = Game.Match.Ball.BallController.BallPoint;

namespace Game.Match.Ai;

// The race for a ball that is under way. ChaserSearch names one runner of each side, each reports where he would meet the ball,
// InterceptComparison may correct the attacker's point, and ChosenOneRules says who gets the ball.
public sealed partial class AIManager
{
    Agent? m_chosenOne;

    public Agent? ChasingAttacker => chasers.Attacker;
    public Agent? ChasingDefender => chasers.Defender;
    public Agent? PreviousChasingAttacker { get; set; }
    public Agent? PreviousChasingDefender { get; set; }
    /// <summary>Searches started less searches stopped. Only for debugging.</summary>
    public int CheckChasingAgentsCounter { get; private set; }

    /// <summary>The one who will get the ball. The camera keeps him in view.</summary>
    public Agent? TheChosenOne
    {
        get => m_chosenOne;
        set
        {
            m_chosenOne = value;
            ZVCamera.InstanceOrNone?.OnChoosenOne(value);
        }
    }

    /// <summary>The one whose side must get the ball, because the play says so.</summary>
    public Agent? ForcedChosenOne { get; set; }

    /// <summary>Where each side has chosen last to meet the ball.</summary>
    public BallPoint? AttackerInterceptPoint { get; set; }
    public BallPoint? DefenderInterceptPoint { get; set; }

    public bool InterceptPostProcessed => comparison.InterceptPostProcessed;
    public bool AttackerNeedChanges => comparison.AttackerNeedChanges;
    public BallPoint[] DefenderProcessedPoints => comparison.DefenderProcessedPoints;
    public void SetAttackerInterceptionCandidates(BallPoint[] points) => comparison.SetAttackerInterceptionCandidates(points);
    public void SetDefenderInterceptionCandidates(BallPoint[] points) => comparison.SetDefenderInterceptionCandidates(points);
    public void SetAttackerSelectedPoint(BallPoint candidate) => comparison.SetAttackerSelectedPoint(candidate);
    public void SetDefenderSelectedPoint(BallPoint candidate) => comparison.SetDefenderSelectedPoint(candidate);
    public void SetSkipInterceptPostProcessing() => comparison.m_skipPostProcessing = true;
    public BallPoint GetNewAttackerCandidatePoint() => comparison.GetNewAttackerCandidatePoint();
    public void ResetInterceptPostProcess() => comparison.ResetInterceptPostProcess();
    public bool ShouldUseLongPass() => comparison.ShouldUseLongPass();

    /// <summary>The ball is on its way: the race begins.</summary>
    public void CheckChasingAgents()
    {
        CheckChasingAgentsCounter++;
        if (TrainingAgent.InstanceOrNone is not null) return;
        comparison.ResetPostProcessing();
        if (DefenseAgents.Length == 0) comparison.m_skipPostProcessing = true;
        chasers.Start();
    }

    public void StopInterceptionCheck()
    {
        if (chasers.Stop()) CheckChasingAgentsCounter--;
    }

    public void SetChosenOne()
    {
        var attacker = ChasingAttacker!;
        var winner = ChosenOneRules.Choose(attacker, ChasingDefender, ForcedChosenOne);
        TheChosenOne = winner;
        // Even if the play meant the ball for somebody else: he will strike it, so the camera must show the goal.
        if (winner == attacker && attacker.ChasingInterceptionKick) attacker.InterceptionKickChosenAttackerConfig();
        if (ChasingDefender is { } defender)
            Debugger.Log("AI", $"ChasingAttacker: {attacker.Object.Name} ChasingDefender:{defender.Object.Name}");
        Debugger.Log("AI", $"The chosen one: {winner?.Object.Name ?? "null"} {winner?.AgentType}");
    }

    public void ClearChasers() => chasers.Clear();
    public void ClearChosenOne() => TheChosenOne = null;
    public void DEBUGForceChosenOneAttacker() => ForceForDebugging(ChasingAttacker);
    public void DEBUGForceChosenOneDefender() => ForceForDebugging(ChasingDefender);

    void ForceForDebugging(Agent? agent)
    {
        chasers.Pause();
        m_chosenOne = agent;
    }
}
