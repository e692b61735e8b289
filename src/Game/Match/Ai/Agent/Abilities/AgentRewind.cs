using static Game.Match.Ai.AgentStateHelper;

namespace Game.Match.Ai;

/// <summary>Keeps a footballer's state for a retry, and puts him to sleep while a recording moves him.</summary>
sealed class AgentRewind(Agent agent, AgentTackles tackles, AgentFight fight) : AgentAbility(agent)
{
    static readonly RestoreType[] everything = [RestoreType.TRANSFORM, RestoreType.ANIMATOR];

    AgentState m_savedAgentState;
    List<Collider> m_colliders = [];

    public void CollectColliders() => m_colliders = [.. Object.All<Collider>()];

    public void Follow(ReplayMNG replay)
    {
        replay.OnSaveStateAllCallback += OnSaveAgentState;
        replay.OnRestoreStateAllCallback += OnRestoreAgentState;
        replay.OnPlayAllCallback += OnReplay;
    }

    void OnSaveAgentState()
    {
        Debugger.Log("REPLAY", "OnSaveAgentState");
        m_savedAgentState = AgentStateHelper.Instance.GetState(Agent);
    }

    void OnRestoreAgentState()
    {
        Debugger.Log("REPLAY", "OnRestoreAgentState");
        AgentStateHelper.Instance.SetAgentState(Agent, m_savedAgentState, everything);
        if (!Agent.IHaveTheBall) Agent.EnableInteractionPlane(true);
        Agent.ImpossibleControl = Agent.InterceptionProcessed = fight.m_minigameFailed = tackles.IsTackling = false;
        Animator.RootMotion = false;
        Agent.RigidBody.UsesGravity = false;
        OnReplayFinished();
    }

    void OnReplay(bool forward, float timeMultiplier) => Wake(false);
    void OnReplayFinished() => Wake(true);

    /// <summary>Asleep he does not think or steer, and sets off no point of the play that he is moved through.</summary>
    void Wake(bool awake)
    {
        Agent.IsEnabled = Agent.BehaviourTree.IsEnabled = awake;
        foreach (var collider in m_colliders) if (collider.IsTrigger) collider.IsEnabled = awake;
    }
}
