namespace Game.Match.Ai;

/// <summary>A kick: the clip says when time stops.</summary>
public sealed class ShootStateBehavior : AgentHook
{
    // The variations of a cross, whose clips move the body on after the strike
    const int FirstCross = 4, LastCross = 5;

    float m_lastShootEventValue = -1;

    public override void Enter() => m_lastShootEventValue = -1;

    public override void Update()
    {
        if (!Rises(Animator[SCValues.ANIM_CONTROL_EVENT], ref m_lastShootEventValue, strictly: true)) return;
        Agent?.AgentAnimEventStopTime();
        if (Animator[SCValues.ANIM_SHOOT_VARIATION] is FirstCross or LastCross) Animator.RootMotion = true;
    }

    public override void Leave()
    {
        EndRootMotion();
        // The leg is released here too, in case the ball was never launched.
        Agent?.AgentIK?.DisableShootIK();
        Agent?.AgentAnimOnShootFinished();
    }
}
