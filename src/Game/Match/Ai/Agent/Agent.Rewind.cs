namespace Game.Match.Ai;

/// <summary>What he does when the play is recorded, shown again or taken back.</summary>
public sealed partial class Agent
{
    static readonly AgentStateHelper.RestoreType[] everything =
        [AgentStateHelper.RestoreType.TRANSFORM, AgentStateHelper.RestoreType.ANIMATOR];

    AgentStateHelper.AgentState m_savedAgentState;

    public void OnSaveAgentState()
    {
        Debugger.Log("REPLAY", "OnSaveAgentState");
        m_savedAgentState = AgentStateHelper.Instance.GetState(this);
    }

    public void OnRestoreAgentState()
    {
        Debugger.Log("REPLAY", "OnRestoreAgentState");
        AgentStateHelper.Instance.SetAgentState(this, m_savedAgentState, everything);
        if (!IHaveTheBall) EnableInteractionPlane(true);
        ImpossibleControl = m_minigameFailed = IsTackling = InterceptionProcessed = false;
        Animator.RootMotion = false;
        RigidBody.UsesGravity = false;
        OnReplayFinished();
    }

    public void RestoreVelocityAfterRewind(float currentSpeed, Vector3 speedDir, float targetSpeed)
    {
        RigidBody.Velocity = speedDir.Unit() * currentSpeed;
        TargetSpeed = targetSpeed;
    }

    /// <summary>A recording moves him now. He neither decides nor wakes any point of the play.</summary>
    public void OnReplay(bool forward, float timeMultiplier) => Wake(false);

    public void OnReplayFinished() => Wake(true);

    void Wake(bool awake)
    {
        IsEnabled = BehaviourTree.IsEnabled = awake;
        foreach (var collider in m_colliders) if (collider.IsTrigger) collider.IsEnabled = awake;
    }
}
