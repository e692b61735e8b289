namespace Game.Match.Ai;

/// <summary>During a sharp turn the clip moves him, and he does not steer.</summary>
public sealed class ChangeDirectionStateBehavior : AgentHook
{
    public override void Enter()
    {
        Agent?.SetAgentState(Ai.Agent.AgentStatus.CHANGING_DIRECTION);
        Animator.RootMotion = true;
    }

    public override void Leave()
    {
        Agent?.SetAgentState(Ai.Agent.AgentStatus.CAN_MOVE);
        EndRootMotion();
    }
}
