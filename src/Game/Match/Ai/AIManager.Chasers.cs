namespace Game.Match.Ai;

/// <summary>Who goes for a ball that is under way, and which of the two gets it.</summary>
public sealed partial class AIManager
{
    public Agent? ChasingAttacker { get; set; }
    public Agent? ChasingDefender { get; set; }
    /// <summary>The one who will get the ball.</summary>
    public Agent? TheChosenOne { get; set; }
    /// <summary>The one whose side must get it, because the play says so.</summary>
    public Agent? ForcedChosenOne { get; set; }

    public void CheckChasingAgents() { }
    public void StopInterceptionCheck() { }
    public void ResetChaser(Agent? chaser) { }
    public void ClearChasers() => ChasingAttacker = ChasingDefender = null;
    public void SetChosenOne() { }
    public void ClearChosenOne() => TheChosenOne = null;
    public List<Agent> GetAttackAgentsSortedByDistance(Vector3 point) => [];
    public List<Agent> GetCandidateDefenseAgents(Vector3 point) => [];
    public List<Agent> GetDefendersInRadius(Agent centerAgent, float radius) => [];
}
