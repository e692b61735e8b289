namespace Game.Match.Ai;

/// <summary>A first touch: the clip says when the ball is met.</summary>
public sealed class ControlStateBehavior : AgentHook
{
    float m_lastControlEventValue = -1;

    public override void Enter() => m_lastControlEventValue = -1;

    public override void Update()
    {
        if (Rises(Animator[SCValues.ANIM_CONTROL_EVENT], ref m_lastControlEventValue)) Agent?.AgentAnimOnBallControl();
    }

    public override void Leave()
    {
        EndRootMotion();
        Agent?.AgentAnimOnBallControlFinished();
    }
}
