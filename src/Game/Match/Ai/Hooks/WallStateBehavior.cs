namespace Game.Match.Ai;

/// <summary>Notes that he stands in a wall, and lets him move again when he leaves it.</summary>
public sealed class WallStateBehavior : AgentHook
{
    public override void Enter()
    {
        if (Agent is { } agent) agent.WallInProgress = true;
    }

    public override void Leave()
    {
        if (Agent is not { } agent) return;
        agent.WallInProgress = false;
        agent.SetAgentState(Ai.Agent.AgentStatus.CAN_MOVE);
    }
}
