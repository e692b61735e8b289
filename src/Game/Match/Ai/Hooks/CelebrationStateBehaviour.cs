namespace Game.Match.Ai;

/// <summary>After joy or rage he walks back to the middle.</summary>
public sealed class CelebrationStateBehaviour : AgentHook
{
    const float WalkSpeed = 3, FadeSeconds = 0.3f;

    /// <summary>His arms may still be cheering from the run here.</summary>
    public override void Enter() => Animator.Play("Free", fade: FadeSeconds);

    public override void Leave()
    {
        if (Agent is not { } agent) return;
        agent.StandAside(false);
        Animator.Play(SCValues.MOVE, fade: FadeSeconds);
        agent.SetAgentState(Ai.Agent.AgentStatus.CAN_MOVE);
        agent.Move(Vector3.Zero, Vector3.Zero, WalkSpeed, true, false);
        agent.RigidBody.Mass = SCPublicParams.Instance.AGENT_MAX_MASS * 0.5f;
        if (agent == AIManager.Instance.LastAgentWithBall) Celebrate.GoalerGoingBack = true;
    }
}
